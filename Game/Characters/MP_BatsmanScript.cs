namespace Game;

/// <summary>Moves a batsman of an online match.</summary>
public sealed class MP_BatsmanScript(Motion anim) : BatsmanPlay(anim);
