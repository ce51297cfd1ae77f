namespace Game;

// Whoever builds one of these pages takes its line out and writes the class in the folder of its mode.

public sealed class MultiplayerController() : ComingPanel("Room contest");
