namespace Game;

/// <summary>The moment after a ball, as achievements look at it.</summary>
/// <param name="BatterRuns">Of the better one of the two who are in: the ball may have changed the ends.</param>
public sealed record FeatMoment(bool UserBats, bool IsChase, bool IsInningsOver, int Score, int Wickets, int Target, int BatterRuns)
{
    /// <summary>Of the over in progress: runs, balls without any, wides and no-balls, wickets.</summary>
    public (int Runs, int Dots, int Extras, int Wickets) Over { get; init; }

    /// <summary>In a row, by the player's side.</summary>
    public (int Fours, int Sixes, int Wickets) Streak { get; init; }

    public float RunRate { get; init; }

    /// <summary>The first strike rate above 200 among those who faced enough balls, or 0.</summary>
    public int FastStrikeRate { get; init; }

    internal bool IsMaiden => !UserBats && Over is { Runs: 0, Extras: 0 };
}

/// <summary>What earns a unit of an achievement during play, once in a match, and when the player hears that he is near.</summary>
/// <param name="RepeatsNear">He hears it after each ball as long as he is near.</param>
public sealed record Feat(int Id, Predicate<FeatMoment> IsEarned, Predicate<FeatMoment>? IsNear = null, bool RepeatsNear = true)
{
    private const float FastRate = 15;

    public static readonly IReadOnlyList<Feat> All =
    [
        new(0, now => now is { UserBats: false, IsChase: true, Wickets: >= 10 }, now => now is { UserBats: false, IsChase: true, Wickets: 9 }),
        new(1, now => IsUnhurt(now) && now.Score >= now.Target, now => IsUnhurt(now) && now.Score >= .9f * now.Target, RepeatsNear: false),
        new(2, now => now is { UserBats: true, Streak.Fours: 3 }, now => now is { UserBats: true, Streak.Fours: 2 }),
        new(3, now => now is { UserBats: true, Streak.Sixes: 3 }, now => now is { UserBats: true, Streak.Sixes: 2 }),
        new(4, now => now is { UserBats: false, Streak.Wickets: 3 }, now => now is { UserBats: false, Streak.Wickets: 2 }),
        new(5, now => now is { UserBats: false, Streak.Wickets: 6 }, now => now is { UserBats: false, Streak.Wickets: 5 }),
        new(6, now => now is { UserBats: true, Streak.Fours: 6 }, now => now is { UserBats: true, Streak.Fours: 5 }),
        new(7, now => now is { UserBats: true, Streak.Sixes: 6 }, now => now is { UserBats: true, Streak.Sixes: 5 }),
        new(8, now => now is { IsMaiden: true, Over: { Dots: 6, Wickets: > 0 } }, now => now is { IsMaiden: true, Over.Dots: 5 }),
        new(9, now => now is { IsMaiden: true, Over: { Dots: 6, Wickets: 0 } }, now => now is { IsMaiden: true, Over: { Dots: 5, Wickets: 0 } }),
        new(10, now => now is { UserBats: true, IsInningsOver: true, RunRate: >= FastRate }),
        new(11, now => now is { UserBats: true, IsInningsOver: true, FastStrikeRate: > 0 }),
        new(12, now => now is { UserBats: true, BatterRuns: >= 100 }, now => now is { UserBats: true, BatterRuns: >= 90 }, RepeatsNear: false),
        new(13, now => now is { UserBats: true, BatterRuns: >= 50 }, now => now is { UserBats: true, BatterRuns: >= 45 }, RepeatsNear: false),
    ];

    /// <summary>Looks at all of them after a ball.</summary>
    public static void Check(FeatMoment now)
    {
        foreach (var feat in All)
        {
            feat.Check(CONTROLLER.achievementsDataFile.allAchievements[feat.Id], now);
        }
    }

    private void Check(TarvoAchievementDataSaver record, FeatMoment now)
    {
        var done = record.completedOnceInCurrentMatch;
        if (record.completed || done[1])
        {
            return;
        }
        if (IsEarned(now))
        {
            done[0] = done[1] = true;
            AchievementBook.Earn(Id, Figure(now));
        }
        else if (!now.IsInningsOver && (RepeatsNear || !done[0]) && IsNear?.Invoke(now) == true)
        {
            done[0] = true;
            AchievementNews.AddNear(record.level, "", NearText(now));
        }
    }

    private string Figure(FeatMoment now) => Id switch
    {
        10 => PlainNumber.Write(now.RunRate),
        11 => PlainNumber.Write(now.FastStrikeRate),
        _ => "",
    };

    /// <summary>An over with a wicket already needs only one more quiet ball.</summary>
    private string NearText(FeatMoment now) => Id == 8 && now.Over.Wickets > 0
        ? "Great bowling! Bowl a dot ball now for [Icing on the Cake]!"
        : TarvoAchievementData.All[Id].GameNotification;

    private static bool IsUnhurt(FeatMoment now) => now is { UserBats: true, IsChase: true, Wickets: 0 };
}
