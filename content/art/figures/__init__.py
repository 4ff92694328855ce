"""Every figure of the game, drawn part by part from the text in shapes/ and recipes/. See docs/figures.md."""
