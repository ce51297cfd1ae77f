namespace Tests;

/// <summary>Whoever could run a batsman out throws at the stumps.</summary>
internal sealed class ShyScene(Shy shy) : GroundScene
{
    protected override GroundPlay MakeGround() => new ShyGround(shy);

    private sealed class ShyGround(Shy shy) : GroundController
    {
        public override bool AreShiesUsedUp => false;

        public override Shy ChooseShy(ShyChance chance) => shy;
    }
}
