namespace Game;

/// <summary>Play waits for the other player, while neither a page nor the strip is there to say so.</summary>
public sealed class Awaited : MatchPage
{
    public override int Order => PageLayer.Note;

    protected override Widget Layout() => new Layers(new WaitNote("Waiting for opponent").At(1, 0, -40, 28));
}
