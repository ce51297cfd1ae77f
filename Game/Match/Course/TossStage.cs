namespace Game;

/// <summary>Captains, umpire and coin at the toss. A ground without figures tosses all the same.</summary>
public sealed class TossStage
{
    private static readonly Vector3 middle = new(3, 0, 0);

    private readonly SceneObject?
        opponentsCaptain = Scene.Current.Find("Fielders/Fielder2"),
        usersCaptain = Scene.Current.Find("Fielders/Fielder11"),
        umpire = Scene.Current.Find("MainUmpire"),
        coin = Scene.Current.Find("TossCoin");

    private Vector3 umpiresPlace;

    /// <summary>All stand round the middle, where the coin will fly.</summary>
    public void Gather()
    {
        umpiresPlace = umpire?.Position ?? default;
        foreach (var figure in new[] { opponentsCaptain, usersCaptain, umpire })
        {
            if (figure is not null)
            {
                (figure.Position, figure.Angles, figure.On) = (middle, new Vector3(0, -60, 0), true);
            }
        }
        Show(coin, true);
    }

    public void Play()
    {
        umpire?.Get<Motion>()?.Play("Tarvo_TossUmpire");
        usersCaptain?.Get<Motion>()?.Play("Tarvo_TossCaptain01");
        opponentsCaptain?.Get<Motion>()?.Play("Tarvo_TossCaptain02");
        coin?.Get<Motion>()?.Play("CoinMeshAnim");
    }

    /// <summary>0 freezes the scene while the player decides.</summary>
    public void SetSpeed(float speed)
    {
        foreach (var figure in new[] { opponentsCaptain, usersCaptain, umpire, coin })
        {
            if (figure?.Get<Motion>() is { } motion)
            {
                motion.Speed = speed;
            }
        }
    }

    public void HideCoin() => Show(coin, false);

    /// <summary>Everybody goes to his place of play.</summary>
    public void Leave()
    {
        SetSpeed(1);
        HideCoin();
        Show(usersCaptain, false);
        if (umpire is not null)
        {
            umpire.Position = umpiresPlace;
        }
    }

    private static void Show(SceneObject? figure, bool shown)
    {
        if (figure is not null)
        {
            figure.On = shown;
        }
    }
}
