namespace Game;

/// <summary>Tells a part of a page each time that the page is shown.</summary>
internal sealed class Opening(Action opened) : Component
{
    protected override void Shown() => opened();
}
