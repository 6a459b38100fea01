/** The pixels this browser reports for one CSS pixel inside the element; 0 where nothing is laid out. */
export function reportedScale(parent: Element): number {
  const probe = document.createElement('div');
  probe.style.cssText =
    'position:absolute!important;width:100px!important;height:0!important;visibility:hidden!important';
  parent.append(probe);
  const { width } = probe.getBoundingClientRect();
  probe.remove();
  return width / 100;
}
