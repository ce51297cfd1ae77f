namespace Game;

/// <summary>Clears the parts of an object of all that stands on them when the scene begins. The parts themselves stay. No ground has one.</summary>
public sealed class HideObjects : Component
{
    protected override void Begin()
    {
        foreach (var thing in Owner.Children.SelectMany(static part => part.Children).ToArray())
        {
            thing.Remove();
        }
    }
}
