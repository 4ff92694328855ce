"""The things that places are made of. Most stand on 0,0; white and grey ones take their colour where they are put."""
