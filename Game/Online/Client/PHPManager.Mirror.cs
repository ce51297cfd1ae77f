namespace Game;

/// <summary>What the player has reached goes to the service, and comes back on another machine.</summary>
public sealed partial class PHPManager
{
    /// <summary>Keep the choices that the service is known to have. One that differs was made here since.</summary>
    private const string KnownClubs = "ud_knownclubs", KnownElevens = "ud_knownelevens";

    /// <summary>The status where the service was told of nothing yet.</summary>
    private const string NothingKept = "0";

    private static UserData Progress => CONTROLLER.totalUserData.userData;

    private static (string, string) Uid => ("uid", CONTROLLER.ud_uID);

    private static string Clubs => $"{Progress.Tarvo.Hid}|{Progress.WTarvo.Hid}";

    private static string Elevens => $"{ElevenOf(Progress.Tarvo)}|{ElevenOf(Progress.WTarvo)}";

    public Request Update_AchievementDataToServer(bool canShowPopups) => Tell(
        new("update_achievements", "update_achievements", ("action", "update_achievements"), Uid, ("achievements", CONTROLLER.AchievementDataToUpdateAtServer))
        {
            Message = canShowPopups ? "Saving your achievements... Please wait..." : null,
        },
        reply => CONTROLLER.achievementsDataFile.dataUpdated &= !reply.IsSuccess);

    public Request Update_HomeClub_DatatoServer(bool canShowPopups) => TellChoice(KnownClubs, Clubs,
        new("update_home_club", "update_home_club", ("action", "update_home_club"), Uid,
            ("tarvo", HomeClub(Progress.Tarvo)), ("wtarvo", HomeClub(Progress.WTarvo)))
        {
            Message = canShowPopups ? "Saving your home clubs... Please wait..." : null,
        });

    public Request Update_SFX_DataToServer(bool canShowPopups) => Tell(
        new("update_sfxdata", "update_sfxdata", Uid,
            ("sfxdata", Progress.SfxData))
        { Message = canShowPopups ? "Saving your effects... Please wait..." : null });

    public Request Update_U11_DatatoServer(bool canShowPopups) => TellChoice(KnownElevens, Elevens,
        new("update_ultimate", "updatezezodadu11", Uid, ("ultimate", $"{OwnEleven(Progress.Tarvo, CONTROLLER.totalUserData.actualTarvoUnLockedList)}|{OwnEleven(Progress.WTarvo, CONTROLLER.totalUserData.actualWTarvoUnLockedList)}"))
        {
            Message = canShowPopups ? "Saving your Zezodadu 11... Please wait..." : null,
        });

    /// <summary>The home club has changed.</summary>
    public void posthomeTeamdatas()
    {
        if (CONTROLLER.ud_uID.Length > 0)
        {
            Update_HomeClub_DatatoServer(canShowPopups: false);
        }
    }

    /// <summary>Whoever has looked at his elevens may have changed them.</summary>
    public void TellNewElevens()
    {
        if (CONTROLLER.ud_uID.Length > 0 && Preferences.Get(KnownElevens, "") != Elevens)
        {
            Update_U11_DatatoServer(canShowPopups: false);
        }
    }

    /// <summary>What was reached here and on other machines comes together, and the service hears what it lacks.</summary>
    public Request Get_AchievementDataFromServer() => ServiceLink.Ask(new("get_achievements", "get_achievements", ("action", "get_achievements"), Uid), reply =>
    {
        if (reply.IsSuccess)
        {
            CONTROLLER.DownloadedAchievementDataFromServer(reply.Text("achievements").Split('|'));
            AchievementBook.SaveMe();
        }
        if (reply.Text("achievements") != CONTROLLER.AchievementDataToUpdateAtServer)
        {
            Update_AchievementDataToServer(canShowPopups: false);
        }
    });

    /// <summary>What the player has chosen since it was asked stands.</summary>
    public Request Get_HomeClub_DataFromServer(bool canShowPopups)
    {
        var before = Clubs;
        return ServiceLink.Ask(
            new("get_home_club", "get_home_club", ("action", "gethomeclub"), Uid) { Message = canShowPopups ? "Loading your home clubs... Please wait..." : null },
            reply =>
            {
                if (reply.IsSuccess && Clubs == before && reply.Text("tarvo").Split('|') is [var men, var overs, var grounds, ..]
                    && ReadClub(men) is { } club && ReadClub(reply.Text("wtarvo").Split('|')[0]) is { } womensClub)
                {
                    Progress.Tarvo.Hid = club;
                    Progress.WTarvo.Hid = womensClub;
                    Progress.Overs = overs;
                    Progress.Stadiums = grounds;
                    Preferences.Set(KnownClubs, Clubs);
                    SaveProgress();
                }
                else if (reply.Status == NothingKept)
                {
                    Update_HomeClub_DatatoServer(canShowPopups: false);
                }
            });
    }

    /// <summary>
    /// Only two groups of six flags are effects. What was bought here stays, too, and the service hears of it if it does not know.
    /// </summary>
    public Request Get_SFX_DataFromServer() => ServiceLink.Ask(new("get_sfxdata", "get_sfxdata", Uid), reply =>
    {
        var effects = reply.Text("sfx_data");
        if (reply.IsSuccess && effects.Split('|') is { Length: 2 } groups
            && groups.All(group => group.Split('-') is { Length: 6 } flags && flags.All(flag => flag is "0" or "1")))
        {
            Progress.SetSfxdata(Effects.Together(Progress.SfxData, effects));
            SaveProgress();
        }
        if (effects != Progress.SfxData)
        {
            Update_SFX_DataToServer(canShowPopups: false);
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
                UpdateU11Data($"{reply.Text("m_ul")}|{reply.Text("w_ul")}");
            }
        });
    }

    /// <summary>The elevens of an account that has played on another machine. What the player has chosen since it was asked stands.</summary>
    public Request Get_U11_DataFromServer()
    {
        var before = Elevens;
        return ServiceLink.Ask(new("get_ultimate", "getzezodadu11", Uid), reply =>
        {
            if (reply.IsSuccess && Elevens == before && reply.Text("ultimate").Split('|') is [var men, var women])
            {
                ReadEleven(men, Progress.Tarvo);
                ReadEleven(women, Progress.WTarvo);
                Preferences.Set(KnownElevens, Elevens);
                SaveProgress();
            }
            else if (reply.Status == NothingKept)
            {
                Update_U11_DatatoServer(canShowPopups: false);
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
        (record.actualTarvoUnLockedList, record.actualWTarvoUnLockedList) = (men, women);
        (Progress.Tarvo.UnlockedPlayers, Progress.WTarvo.UnlockedPlayers) = ([.. men.Except(withdrawn[0])], [.. women.Except(withdrawn[1])]);
        foreach (var (eleven, owned) in new[] { (Progress.Tarvo.PlayingXI, men), (Progress.WTarvo.PlayingXI, women) })
        {
            eleven.P11Mid = eleven.P11Mid.ConvertAll(mid => owned.Contains(mid) ? mid : -1);
        }
        UserDataSynchronizer.instance?.UpdateLockedList();
        SaveProgress();
    }

    /// <summary>The service knows more of the player than this machine.</summary>
    public static void ExpectProgress()
    {
        if (Preferences.Get("ud_uid", "").Length > 0)
        {
            Preferences.Set(ProgressWaits, 1);
        }
    }

    /// <summary>
    /// What the service keeps of the player comes to this machine. What has not come is asked for again at the next start;
    /// what has come is not, for the player goes on from there.
    /// </summary>
    private IEnumerator<Wait> FetchProgress()
    {
        var whose = CONTROLLER.ud_uID;
        Func<Request>[] questions =
        [
            () => Get_HomeClub_DataFromServer(canShowPopups: false), Get_AchievementDataFromServer,
            Get_SFX_DataFromServer, Sync_U11_DataFromServer, Get_U11_DataFromServer,
        ];
        for (var next = Preferences.Get(ProgressWaits, 1); next <= questions.Length; next++)
        {
            var asked = questions[next - 1]();
            yield return asked;

            if (!asked.IsAnswered || whose != CONTROLLER.ud_uID)
            {
                yield break;
            }
            Preferences.Set(ProgressWaits, next + 1);
        }
        Preferences.Delete(ProgressWaits);
        Preferences.Flush();
    }

    /// <summary>
    /// The player may have been at another machine too: what he has there joins what he has here, and a choice that was made
    /// here since the service heard of the last one is newer than the service's.
    /// </summary>
    /// <param name="then">Follows if everything has come.</param>
    private IEnumerator<Wait> MeetOtherMachines(Action then)
    {
        var whose = CONTROLLER.ud_uID;
        Func<Request>[] questions =
        [
            Sync_U11_DataFromServer, Get_AchievementDataFromServer, Get_SFX_DataFromServer,
            () => IsKnown(KnownClubs, Clubs) ? Get_HomeClub_DataFromServer(canShowPopups: false) : Update_HomeClub_DatatoServer(canShowPopups: false),
            () => IsKnown(KnownElevens, Elevens) ? Get_U11_DataFromServer() : Update_U11_DatatoServer(canShowPopups: false),
        ];
        foreach (var ask in questions)
        {
            var asked = ask();
            yield return asked;

            if (!asked.IsAnswered || whose != CONTROLLER.ud_uID)
            {
                yield break;
            }
        }
        then();
    }

    /// <summary>Before it was ever told or asked, the service may have a choice of another machine.</summary>
    private static bool IsKnown(string key, string choice) => Preferences.Get(key, choice) == choice;

    /// <summary>Until the service has agreed, it knows nothing of the choice.</summary>
    private static Request TellChoice(string key, string choice, Endpoint progress)
    {
        Preferences.Set(key, "");
        return Tell(progress, reply => Preferences.Set(key, reply.IsSuccess ? choice : ""));
    }

    /// <summary>As long as the player's progress has not come, the service has more of it than this machine.</summary>
    private static Request Tell(Endpoint progress, Action<Request>? effect = null) =>
        Preferences.Has(ProgressWaits) ? Ended() : ServiceLink.Ask(progress, effect);

    /// <summary>-1 for none; null for one that there is not.</summary>
    private static int? ReadClub(string text) => PlainNumber.ReadInt(text) is >= -1 and var club && club < CONTROLLER.LeagueCodes.Count ? club : null;

    private static string HomeClub(MonoUserData league) => $"{league.Hid}|{Progress.Overs}|{Progress.Stadiums}";

    /// <summary>Only whom he owns stands in it.</summary>
    private static void ReadEleven(string text, MonoUserData league)
    {
        if (text.Split('#') is [_, var eleven] && eleven.Split('$') is [var places, var captain, var keeper]
            && places.Split('p').Select(PlainNumber.ReadInt).ToArray() is var mids && mids.Length == league.PlayingXI.P11Mid.Count
            && PlainNumber.ReadInt(captain) is { } leads && PlainNumber.ReadInt(keeper) is { } keeps)
        {
            league.PlayingXI.P11Mid = [.. mids.Select(mid => mid is { } owned && league.IsUnlocked(owned) ? owned : -1)];
            (league.PlayingXI.CaptainId, league.PlayingXI.KeeperId) = (leads, keeps);
        }
    }

    private static string OwnEleven(MonoUserData league, List<int> owned) =>
        $"{string.Join('p', owned)}#{ElevenOf(league)}";

    private static string ElevenOf(MonoUserData league) =>
        $"{string.Join('p', league.PlayingXI.P11Mid)}${league.PlayingXI.CaptainId}${league.PlayingXI.KeeperId}";

    private static void SaveProgress()
    {
        UserDataSynchronizer.instance?.SaveUserData();
        GameController.instance?.mainMenuManager.UpdateUI();
    }
}
