namespace Game;

/// <summary>
/// The service keeps a copy of what the player has reached and chosen. Whenever the game meets it, what he has here and what
/// he has on other machines comes together.
/// </summary>
public static class ProgressSync
{
    private static readonly ProgressCopy
        clubs = new("ud_knownclubs", static () => $"{HomeClub(Progress.Tarvo)}|{HomeClub(Progress.WTarvo)}"),
        achievements = new("ud_knownachievements", static () => CONTROLLER.AchievementDataToUpdateAtServer),
        effects = new("ud_knowneffects", static () => Progress.SfxData),
        // Who owns nobody has no eleven to tell of. The service may only have been too busy to say whom he owns.
        elevens = new("ud_knownelevens", Elevens)
        {
            IsMissing = static () => CONTROLLER.totalUserData is { actualTarvoUnLockedList.Count: 0, actualWTarvoUnLockedList.Count: 0 },
        };

    private static readonly ProgressCopy[] all = [clubs, achievements, effects, elevens];

    /// <summary>Something has changed since the meeting with the service began.</summary>
    private static bool hasChanged;

    /// <summary>The last time that what is here and there came together, which may still be under way.</summary>
    public static Routine? Meeting { get; private set; }

    /// <summary>The service has all that the player has reached and chosen.</summary>
    public static bool IsTold => Array.TrueForAll(all, static copy => copy.IsKnown);

    private static UserData Progress => CONTROLLER.totalUserData.userData;

    public static Request Update_AchievementDataToServer(bool canShowPopups) => achievements.Tell(
        new("update_achievements", "update_achievements", ("action", "update_achievements"), Endpoint.Uid,
            ("achievements", CONTROLLER.AchievementDataToUpdateAtServer))
        {
            Message = canShowPopups ? "Saving your achievements... Please wait..." : null,
        },
        static () => CONTROLLER.achievementsDataFile.dataUpdated = false);

    public static Request Update_HomeClub_DatatoServer(bool canShowPopups) => clubs.Tell(
        new("update_home_club", "update_home_club", ("action", "update_home_club"), Endpoint.Uid,
            ("tarvo", HomeClub(Progress.Tarvo)), ("wtarvo", HomeClub(Progress.WTarvo)))
        {
            Message = canShowPopups ? "Saving your home clubs... Please wait..." : null,
        });

    public static Request Update_SFX_DataToServer(bool canShowPopups) => effects.Tell(
        new("update_sfxdata", "update_sfxdata", Endpoint.Uid, ("sfxdata", Progress.SfxData))
        {
            Message = canShowPopups ? "Saving your effects... Please wait..." : null,
        });

    public static Request Update_U11_DatatoServer(bool canShowPopups) => elevens.Tell(
        new("update_ultimate", "updatezezodadu11", Endpoint.Uid, ("ultimate", Elevens()))
        {
            Message = canShowPopups ? "Saving your Zezodadu 11... Please wait..." : null,
        });

    /// <summary>The home club has changed.</summary>
    public static void posthomeTeamdatas() => MeetService();

    /// <summary>Whoever has looked at his elevens may have changed them.</summary>
    public static void TellNewElevens()
    {
        if (!elevens.IsKnown)
        {
            MeetService();
        }
    }

    /// <summary>Both have come further where one of them has.</summary>
    public static Request Get_AchievementDataFromServer() => achievements.Fetch(
        new("get_achievements", "get_achievements", ("action", "get_achievements"), Endpoint.Uid),
        static reply => reply.Text("achievements"),
        static (_, there) =>
        {
            CONTROLLER.DownloadedAchievementDataFromServer(there);
            AchievementBook.SaveMe();
        });

    /// <summary>A club that was chosen here since the service heard of the last one stands. What was played at a ground counts on all machines.</summary>
    public static Request Get_HomeClub_DataFromServer(bool canShowPopups) => clubs.Fetch(
        new("get_home_club", "get_home_club", ("action", "gethomeclub"), Endpoint.Uid)
        {
            Message = canShowPopups ? "Loading your home clubs... Please wait..." : null,
        },
        static reply => $"{reply.Text("tarvo")}|{reply.Text("wtarvo")}",
        static (known, there) =>
        {
            if (there is [var men, var overs, var grounds, var women, ..])
            {
                ReadClub(men, Progress.Tarvo, known.ElementAtOrDefault(0));
                ReadClub(women, Progress.WTarvo, known.ElementAtOrDefault(3));
                (Progress.Overs, Progress.Stadiums) = (MostOfEach(Progress.Overs, overs), MostOfEach(Progress.Stadiums, grounds));
            }
        });

    /// <summary>What was bought on one of them is his on all. Only two groups of flags are effects.</summary>
    public static Request Get_SFX_DataFromServer() => effects.Fetch(
        new("get_sfxdata", "get_sfxdata", Endpoint.Uid),
        static reply => reply.Text("sfx_data"),
        static (_, there) =>
        {
            if (there.Length == 2 && there.All(group => group.Split('-').All(flag => flag is "0" or "1")))
            {
                Progress.SetSfxdata(Effects.Together(Progress.SfxData, string.Join('|', there)));
            }
        });

    /// <summary>An eleven that was changed here since the service heard of the last one stands.</summary>
    public static Request Get_U11_DataFromServer() => elevens.Fetch(
        new("get_ultimate", "getzezodadu11", Endpoint.Uid),
        static reply => reply.Text("ultimate"),
        static (known, there) =>
        {
            if (there is [var men, var women])
            {
                ReadEleven(men, Progress.Tarvo, CONTROLLER.totalUserData.actualTarvoUnLockedList, known.ElementAtOrDefault(0));
                ReadEleven(women, Progress.WTarvo, CONTROLLER.totalUserData.actualWTarvoUnLockedList, known.ElementAtOrDefault(1));
            }
        });

    /// <summary>An answer from before a purchase does not know whom it has brought.</summary>
    public static Request Sync_U11_DataFromServer()
    {
        var before = DealOrders.Bought;
        return ServiceLink.Ask(new("player/unlocked", "unlocked_players", Endpoint.Uid), reply =>
        {
            if (reply.IsSuccess && before == DealOrders.Bought && reply.Text("m_ul") is not ("" or "{}"))
            {
                UpdateU11Data($"{reply.Text("m_ul")}|{reply.Text("w_ul")}".Replace("{}", "", StringComparison.Ordinal));
            }
        });
    }

    /// <summary>Takes over who is unlocked in both leagues; an empty list means nobody. Who is not leaves his place in the eleven.</summary>
    public static void UpdateU11Data(string ultimate)
    {
        var lists = ultimate.Split('|').Select(list => list.Split('p', StringSplitOptions.RemoveEmptyEntries).Select(PlainNumber.ReadInt).ToArray()).ToArray();
        if (lists.Length < 2 || lists.Any(list => list.Contains(null)))
        {
            return;
        }
        var withdrawn = $"{GameSettings.U11RemovePlayers}$".Split('$')
            .Select(half => half.Split('-').Select(PlainNumber.ReadInt).OfType<int>().ToArray()).ToArray();
        var (record, men, women) = (CONTROLLER.totalUserData, lists[0].OfType<int>().ToList(), lists[1].OfType<int>().ToList());
        var before = Owned();
        (record.actualTarvoUnLockedList, record.actualWTarvoUnLockedList) = (men, women);
        (Progress.Tarvo.UnlockedPlayers, Progress.WTarvo.UnlockedPlayers) = ([.. men.Except(withdrawn[0])], [.. women.Except(withdrawn[1])]);
        foreach (var (eleven, owned) in new[] { (Progress.Tarvo.PlayingXI, men), (Progress.WTarvo.PlayingXI, women) })
        {
            eleven.P11Mid = eleven.P11Mid.ConvertAll(mid => owned.Contains(mid) ? mid : -1);
        }
        UserDataSynchronizer.instance?.UpdateLockedList();
        if (Owned() != before)
        {
            SaveProgress();
        }

        static string Owned() =>
            $"{Elevens()}|{string.Join('p', Progress.Tarvo.UnlockedPlayers)}|{string.Join('p', Progress.WTarvo.UnlockedPlayers)}";
    }

    /// <summary>What another account has says nothing of a new one.</summary>
    public static void BeginCopies() => Array.ForEach(all, static copy => copy.Begin());

    /// <summary>Brings together what is here and there. There is one meeting at a time; what changes meanwhile is told at its end.</summary>
    public static void MeetService()
    {
        hasChanged = true;
        if (CONTROLLER.ud_uID.Length > 0 && Meeting is not { Running: true } && ServiceLink.instance is { } link)
        {
            Meeting = link.Run(Meet());
        }
    }

    /// <summary>What has no answer ends it, and is asked again at the next one.</summary>
    private static IEnumerator<Wait> Meet()
    {
        (ProgressCopy Copy, Func<Request> Ask, Func<Request> Tell)[] copies =
        [
            (clubs, () => Get_HomeClub_DataFromServer(canShowPopups: false), () => Update_HomeClub_DatatoServer(canShowPopups: false)),
            (achievements, Get_AchievementDataFromServer, () => Update_AchievementDataToServer(canShowPopups: false)),
            (effects, Get_SFX_DataFromServer, () => Update_SFX_DataToServer(canShowPopups: false)),
            (elevens, Get_U11_DataFromServer, () => Update_U11_DatatoServer(canShowPopups: false)),
        ];
        while (hasChanged)
        {
            hasChanged = false;
            // Only whom he owns stands in an eleven.
            var asked = Sync_U11_DataFromServer();
            yield return asked;

            foreach (var (copy, ask, tell) in copies)
            {
                if (asked.IsAnswered)
                {
                    yield return asked = ask();
                }
                if (copy.MayTell(asked) && !copy.IsKnown)
                {
                    yield return asked = tell();
                }
            }
            hasChanged &= asked.IsAnswered;
        }
        // After a crash what was told would count as changed here since.
        Preferences.FlushBeside();
    }

    private static string HomeClub(MonoUserData league) => $"{league.Hid}|{Progress.Overs}|{Progress.Stadiums}";

    /// <summary>The service may name a club that does not exist.</summary>
    private static void ReadClub(string there, MonoUserData league, string? known)
    {
        if ((league.Hid < 0 || PlainNumber.Write(league.Hid) == known) && PlainNumber.ReadInt(there) is >= 0 and var club && club < CONTROLLER.LeagueCodes.Count)
        {
            league.Hid = club;
        }
    }

    private static string MostOfEach(string here, string there)
    {
        var others = there.Split('-');
        return string.Join('-', here.Split('-').Select((count, ground) =>
            Math.Max(PlainNumber.ReadInt(count) ?? 0, PlainNumber.ReadInt(others.ElementAtOrDefault(ground) ?? "") ?? 0)));
    }

    /// <summary>Only whom he owns stands in it, also somebody whom nobody can get any more.</summary>
    private static void ReadEleven(string there, MonoUserData league, List<int> owned, string? known)
    {
        if ((league.PlayingXI.P11Mid.TrueForAll(static mid => mid < 0) || known?.Split('#')[^1] == ElevenOf(league))
            && there.Split('#') is [_, var eleven] && eleven.Split('$') is [var places, var captain, var keeper]
            && places.Split('p').Select(PlainNumber.ReadInt).ToArray() is var mids && mids.Length == league.PlayingXI.P11Mid.Count
            && PlainNumber.ReadInt(captain) is { } leads && PlainNumber.ReadInt(keeper) is { } keeps)
        {
            league.PlayingXI.P11Mid = [.. mids.Select(mid => mid is { } player && owned.Contains(player) ? player : -1)];
            (league.PlayingXI.CaptainId, league.PlayingXI.KeeperId) = (leads, keeps);
        }
    }

    private static string Elevens() =>
        $"{OwnEleven(Progress.Tarvo, CONTROLLER.totalUserData.actualTarvoUnLockedList)}"
            + $"|{OwnEleven(Progress.WTarvo, CONTROLLER.totalUserData.actualWTarvoUnLockedList)}";

    private static string OwnEleven(MonoUserData league, List<int> owned) => $"{string.Join('p', owned)}#{ElevenOf(league)}";

    private static string ElevenOf(MonoUserData league) =>
        $"{string.Join('p', league.PlayingXI.P11Mid)}${league.PlayingXI.CaptainId}${league.PlayingXI.KeeperId}";

    internal static void SaveProgress()
    {
        UserDataSynchronizer.instance?.SaveUserData();
        GameController.instance?.mainMenuManager.UpdateUI();
    }
}
