namespace Game;

/// <summary>Nobody is seen before he is dressed: until then one looks at the stands.</summary>
public sealed class ChangingRoom(ScenePlay scenes, MatchPlay match)
{
    /// <summary>Seconds after which a scene begins without a shirt that cannot be made.</summary>
    private const float LongestToDress = 10;

    /// <summary>Seconds for which one looks at the stands, if at all.</summary>
    private const float ShortestLook = 1;

    /// <summary>Only spectators are in this picture, also where a stand is low: above the sight screen, and below the roof.</summary>
    private static readonly Shot stands = new(new(0, 1.7f, 0), new(-3.4f, 180, 0), 4.2f);

    private Action? afterDressing;
    private float lookedAway, latestToDress;

    /// <summary>Once a match is won one sees the people of the winners, who sit elsewhere each time the ends change.</summary>
    private float WhereTheyCheer => scenes.Ceremony.Winners is { } winners
        ? Supporters.DegreesOf(StadiumPlans.Now, isHome: winners == CONTROLLER.myTeamIndex) + (Scene.Current.Find("Stadium")?.Angles.Y ?? 0)
        : stands.Angles.Y;

    /// <summary>Goes on as soon as everybody wears what he shall: at once, as a rule.</summary>
    public void AwaitPeople(Action goOn)
    {
        afterDressing = null;
        if (scenes.Ground is not { } ground || match.LoadCharacterAssetScript.IsDressed)
        {
            goOn();
            return;
        }
        (afterDressing, lookedAway, latestToDress) = (goOn, Clock.Now, Clock.Real + LongestToDress);
        scenes.Stage.TakeOver(ground);
        (stands with { Angles = stands.Angles with { Y = WhereTheyCheer } }).Take(scenes.Stage.CutSceneCamera!);
    }

    /// <summary>Whoever waited has gone on by himself.</summary>
    public void Forget() => afterDressing = null;

    public void GoOnIfDressed()
    {
        var isReady = Clock.Now > lookedAway + ShortestLook && match.LoadCharacterAssetScript.IsDressed;
        if (afterDressing is { } goOn && (isReady || Clock.Real > latestToDress))
        {
            afterDressing = null;
            goOn();
        }
    }
}
