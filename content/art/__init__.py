"""Every picture of the game, as text. docs/art.md tells how they are drawn and built."""
