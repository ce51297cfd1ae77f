namespace Game;

/// <summary>
/// The service keeps a copy of what the player has reached and chosen. Whenever the game meets it, what he has here and what
/// he has on other machines comes together.
/// </summary>
public sealed partial class PHPManager
{
    /// <summary>Keep what the service is known to have of the player. What differs has changed here since.</summary>
    private const string
        KnownClubs = "ud_knownclubs", KnownAchievements = "ud_knownachievements", KnownEffects = "ud_knowneffects", KnownElevens = "ud_knownelevens";

    /// <summary>Stands there for an account that has just been made: the service cannot have anything of it.</summary>
    private const string NothingYet = "nothing";

    /// <summary>Something has changed since the meeting with the service began.</summary>
    private bool hasChanged;

    private static UserData Progress => CONTROLLER.totalUserData.userData;

    private static (string, string) Uid => ("uid", CONTROLLER.ud_uID);

    public Request Update_AchievementDataToServer(bool canShowPopups) => Tell(
        KnownAchievements,
        new("update_achievements", "update_achievements", ("action", "update_achievements"), Uid, ("achievements", CONTROLLER.AchievementDataToUpdateAtServer))
        {
            Message = canShowPopups ? "Saving your achievements... Please wait..." : null,
        },
        static () => CONTROLLER.achievementsDataFile.dataUpdated = false);

    public Request Update_HomeClub_DatatoServer(bool canShowPopups) => Tell(
        KnownClubs,
        new("update_home_club", "update_home_club", ("action", "update_home_club"), Uid,
            ("tarvo", HomeClub(Progress.Tarvo)), ("wtarvo", HomeClub(Progress.WTarvo)))
        {
            Message = canShowPopups ? "Saving your home clubs... Please wait..." : null,
        });

    public Request Update_SFX_DataToServer(bool canShowPopups) => Tell(
        KnownEffects,
        new("update_sfxdata", "update_sfxdata", Uid, ("sfxdata", Progress.SfxData))
        {
            Message = canShowPopups ? "Saving your effects... Please wait..." : null,
        });

    public Request Update_U11_DatatoServer(bool canShowPopups) => Tell(
        KnownElevens,
        new("update_ultimate", "updatezezodadu11", Uid, ("ultimate", Here(KnownElevens)))
        {
            Message = canShowPopups ? "Saving your Zezodadu 11... Please wait..." : null,
        });

    /// <summary>The home club has changed.</summary>
    public void posthomeTeamdatas() => MeetService();

    /// <summary>Whoever has looked at his elevens may have changed them.</summary>
    public void TellNewElevens()
    {
        if (!IsKnown(KnownElevens))
        {
            MeetService();
        }
    }

    /// <summary>Both have come further where one of them has.</summary>
    public Request Get_AchievementDataFromServer() => Fetch(
        KnownAchievements,
        new("get_achievements", "get_achievements", ("action", "get_achievements"), Uid),
        static reply => reply.Text("achievements"),
        static (_, there) =>
        {
            CONTROLLER.DownloadedAchievementDataFromServer(there);
            AchievementBook.SaveMe();
        });

    /// <summary>A club that was chosen here since the service heard of the last one stands. What was played at a ground counts on all machines.</summary>
    public Request Get_HomeClub_DataFromServer(bool canShowPopups) => Fetch(
        KnownClubs,
        new("get_home_club", "get_home_club", ("action", "gethomeclub"), Uid) { Message = canShowPopups ? "Loading your home clubs... Please wait..." : null },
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
    public Request Get_SFX_DataFromServer() => Fetch(
        KnownEffects,
        new("get_sfxdata", "get_sfxdata", Uid),
        static reply => reply.Text("sfx_data"),
        static (_, there) =>
        {
            if (there.Length == 2 && there.All(group => group.Split('-').All(flag => flag is "0" or "1")))
            {
                Progress.SetSfxdata(Effects.Together(Progress.SfxData, string.Join('|', there)));
            }
        });

    /// <summary>An eleven that was changed here since the service heard of the last one stands.</summary>
    public Request Get_U11_DataFromServer() => Fetch(
        KnownElevens,
        new("get_ultimate", "getzezodadu11", Uid),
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
    public Request Sync_U11_DataFromServer()
    {
        var before = bought;
        return ServiceLink.Ask(new("player/unlocked", "unlocked_players", Uid), reply =>
        {
            if (reply.IsSuccess && before == bought && reply.Text("m_ul") is not ("" or "{}"))
            {
                UpdateU11Data($"{reply.Text("m_ul")}|{reply.Text("w_ul")}".Replace("{}", "", StringComparison.Ordinal));
            }
        });
    }

    /// <summary>Takes over who is unlocked in both leagues; an empty list means nobody. Who is not leaves his place in the eleven.</summary>
    public void UpdateU11Data(string ultimate)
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
            $"{Here(KnownElevens)}|{string.Join('p', Progress.Tarvo.UnlockedPlayers)}|{string.Join('p', Progress.WTarvo.UnlockedPlayers)}";
    }

    /// <summary>Brings together what is here and there. There is one meeting at a time; what changes meanwhile is told at its end.</summary>
    public void MeetService()
    {
        hasChanged = true;
        if (CONTROLLER.ud_uID.Length > 0 && ServiceLink.instance is { Meeting: not { Running: true } } link)
        {
            link.Meeting = link.Run(Meet());
        }
    }

    /// <summary>What has no answer ends it, and is asked again at the next one.</summary>
    private IEnumerator<Wait> Meet()
    {
        (string Copy, Func<Request> Ask, Func<Request> Tell)[] copies =
        [
            (KnownClubs, () => Get_HomeClub_DataFromServer(canShowPopups: false), () => Update_HomeClub_DatatoServer(canShowPopups: false)),
            (KnownAchievements, Get_AchievementDataFromServer, () => Update_AchievementDataToServer(canShowPopups: false)),
            (KnownEffects, Get_SFX_DataFromServer, () => Update_SFX_DataToServer(canShowPopups: false)),
            (KnownElevens, Get_U11_DataFromServer, () => Update_U11_DatatoServer(canShowPopups: false)),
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
                if (IsCertain(asked, copy) && !IsKnown(copy))
                {
                    yield return asked = tell();
                }
            }
            hasChanged &= asked.IsAnswered;
        }
        // After a crash what was told would count as changed here since.
        Preferences.FlushBeside();
    }

    /// <summary>A service that refuses to answer, since it is busy, may have more than this machine: only of a new account it is told all the same.</summary>
    private static bool IsCertain(Request asked, string copy) => asked.IsSuccess || (asked.IsAnswered && Preferences.Get(copy, "") == NothingYet);

    /// <summary>What another account has says nothing of a new one.</summary>
    private static void BeginCopies() =>
        Array.ForEach([KnownClubs, KnownAchievements, KnownEffects, KnownElevens], static copy => Preferences.Set(copy, NothingYet));

    /// <summary>Who owns nobody has no eleven to tell of. The service may only have been too busy to say whom he owns.</summary>
    private static bool IsKnown(string copy) => Preferences.Get(copy, "") == Here(copy)
        || (copy == KnownElevens && CONTROLLER.totalUserData is { actualTarvoUnLockedList.Count: 0, actualWTarvoUnLockedList.Count: 0 });

    /// <summary>What the service should have.</summary>
    private static string Here(string copy) => copy switch
    {
        KnownClubs => $"{HomeClub(Progress.Tarvo)}|{HomeClub(Progress.WTarvo)}",
        KnownAchievements => CONTROLLER.AchievementDataToUpdateAtServer,
        KnownEffects => Progress.SfxData,
        _ => $"{OwnEleven(Progress.Tarvo, CONTROLLER.totalUserData.actualTarvoUnLockedList)}"
            + $"|{OwnEleven(Progress.WTarvo, CONTROLLER.totalUserData.actualWTarvoUnLockedList)}",
    };

    private static Request Tell(string copy, Endpoint progress, Action? effect = null)
    {
        var told = Here(copy);
        return ServiceLink.Ask(progress, reply =>
        {
            if (reply.IsSuccess)
            {
                Preferences.Set(copy, told);
                effect?.Invoke();
            }
        });
    }

    /// <param name="join">Takes over from the service what is missing here, by what it had when it was last met and what it has now.</param>
    private static Request Fetch(string copy, Endpoint question, Func<Request, string> read, Action<string[], string[]> join) =>
        ServiceLink.Ask(question, reply =>
        {
            if (!reply.IsSuccess)
            {
                return;
            }
            var (before, there) = (Here(copy), read(reply));
            if (there.Trim('|').Length > 0)
            {
                join(Preferences.Get(copy, "").Split('|'), there.Split('|'));
            }
            Preferences.Set(copy, there);
            if (Here(copy) != before)
            {
                SaveProgress();
            }
        });

    private static string HomeClub(MonoUserData league) => $"{league.Hid}|{Progress.Overs}|{Progress.Stadiums}";

    /// <summary>There may be no such club.</summary>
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

    private static string OwnEleven(MonoUserData league, List<int> owned) => $"{string.Join('p', owned)}#{ElevenOf(league)}";

    private static string ElevenOf(MonoUserData league) =>
        $"{string.Join('p', league.PlayingXI.P11Mid)}${league.PlayingXI.CaptainId}${league.PlayingXI.KeeperId}";

    private static void SaveProgress()
    {
        UserDataSynchronizer.instance?.SaveUserData();
        GameController.instance?.mainMenuManager.UpdateUI();
    }
}
