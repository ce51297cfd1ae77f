namespace Game;

/// <summary>An agreed name that nobody uses: between two machines too, <see cref="BatsmanScript"/> moves the batsmen.</summary>
public sealed class MP_BatsmanScript(Motion anim) : BatsmanPlay(anim);
