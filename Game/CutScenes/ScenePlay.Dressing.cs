namespace Game;

/// <summary>Nobody is seen before he is dressed: until then one looks at the stands.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Seconds after which a scene begins without a shirt that cannot be made.</summary>
    private const float LongestToDress = 10;

    /// <summary>Seconds for which one looks at the stands, if at all.</summary>
    private const float ShortestLook = 1;

    /// <summary>Only spectators are in this picture, also where a stand is low: above the sight screen, and below the roof.</summary>
    private static readonly Shot stands = new(new(0, 1.7f, 0), new(-3.4f, 180, 0), 4.2f);

    private Action? afterDressing;
    private float lookedAway, latestToDress;

    /// <summary>Goes on as soon as everybody wears what he shall: at once, as a rule.</summary>
    public void AwaitPeople(Action goOn)
    {
        afterDressing = null;
        if (Ground is not { } ground || GameModelScript.LoadCharacterAssetScript.IsDressed)
        {
            goOn();
            return;
        }
        (afterDressing, lookedAway, latestToDress) = (goOn, Clock.Now, Clock.Real + LongestToDress);
        TakeOver(ground);
        (stands with { Angles = stands.Angles with { Y = WhereTheyCheer } }).Take(CutSceneCamera!);
    }

    /// <summary>Once a match is won one sees the people of the winners, who sit elsewhere each time the ends change.</summary>
    private float WhereTheyCheer
    {
        get
        {
            var winners = wonBy switch { "battingTeam" => CONTROLLER.BattingTeamIndex, "bowlingTeam" => CONTROLLER.BowlingTeamIndex, _ => -1 };
            return winners < 0
                ? stands.Angles.Y
                : Supporters.DegreesOf(StadiumPlans.Now, isHome: winners == CONTROLLER.myTeamIndex) + (Scene.Current.Find("Stadium")?.Angles.Y ?? 0);
        }
    }

    private void GoOnIfDressed()
    {
        var isReady = Clock.Now > lookedAway + ShortestLook && GameModelScript.LoadCharacterAssetScript.IsDressed;
        if (afterDressing is { } goOn && (isReady || Clock.Real > latestToDress))
        {
            afterDressing = null;
            goOn();
        }
    }
}
