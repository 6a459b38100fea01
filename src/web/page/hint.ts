/** Keeps at most one hint open: the one that was just pressed. */
document.addEventListener(
  'click',
  ({ target }) => {
    for (const hint of document.querySelectorAll('.pelmora-hint[open]')) {
      if (!(target instanceof Node && hint.contains(target))) hint.removeAttribute('open');
    }
  },
  true,
);
