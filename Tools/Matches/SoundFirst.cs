using Engine;
using Game;

namespace Tools.Matches;

/// <summary>The first scene of a tool that plays a match with sound: the ground follows with the next step.</summary>
internal sealed class SoundFirst : Scene
{
    public override void Build()
    {
        new SceneObject("SoundController", Root).Add(new SoundController());
        Load("Ground");
    }
}
