namespace Game;

/// <summary>The ground of a match between two machines.</summary>
public sealed class MP_GroundScene(MultiplayerManager room) : GroundScene
{
    protected override MatchPlay MakeMatch() => new MP_GameModel(room);

    protected override LoadCharacterAssets MakeDress() => new SameDress();

    protected override GroundPlay MakeGround() => new MP_GroundController(room);

    /// <summary>On both machines the same men stand in the same places.</summary>
    private sealed class SameDress : LoadCharacterAssets
    {
        protected override int ChooseOpeningBowler(int[] bowlers) => bowlers[0];
    }
}
