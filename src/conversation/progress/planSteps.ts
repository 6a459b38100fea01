export type AgentPlanStep = { text: string; state: 'done' | 'active' | 'pending' };

/** For server steps that only grow, pass the last index: the newest one runs. */
export function planSteps(texts: readonly string[], activeIndex: number): AgentPlanStep[] {
  return texts.map((text, index) => ({
    text,
    state: index < activeIndex ? 'done' : index === activeIndex ? 'active' : 'pending',
  }));
}
