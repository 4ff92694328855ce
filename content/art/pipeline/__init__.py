"""Turns the groups of drawings into atlases and contact sheets."""
