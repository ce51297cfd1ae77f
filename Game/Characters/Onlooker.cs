namespace Game;

/// <summary>Keeps somebody's eyes on a thing as long as it moves, however he holds his head.</summary>
public sealed class Onlooker(FigureView eyes, SceneObject thing) : Component
{
    private Vector3 was = thing.Position;

    protected override void LateStep()
    {
        if (thing.On && thing.Position != was)
        {
            eyes.LookAt = was = thing.Position;
        }
    }
}
