using Engine;
using Game;

namespace Tools.Views.Demo;

/// <summary>Plays motions by their own names.</summary>
internal sealed class DemoClips : ClipBook
{
    public override ClipFacts For(string state) => StateClip.Loop(state, state).Single();

    public override IClipPlayer NewPlayer() => new FigurePlayer();
}
