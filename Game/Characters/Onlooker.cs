namespace Game;

/// <summary>Keeps somebody's eyes on a thing as long as it is there, however he holds his head.</summary>
public sealed class Onlooker(FigureView eyes, SceneObject thing) : Component
{
    protected override void LateStep()
    {
        if (thing.On)
        {
            eyes.LookAt = thing.Position;
        }
    }
}
