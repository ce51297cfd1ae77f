namespace Game;

/// <summary>
/// The eleven that the player forms in one league, of all players whom he owns there. It stands in his record alone: each
/// change is saved at once, and who is not in it follows from the record too.
/// </summary>
public sealed class OwnEleven(bool isMen)
{
    private const int Nobody = -1;

    public bool IsMen => isMen;

    /// <summary>By place in the batting order; null where nobody stands.</summary>
    public IReadOnlyList<BioData?> Places => [.. Record.PlayingXI.P11Mid.Select(Find)];

    public IReadOnlyList<BioData> Players => [.. Places.OfType<BioData>()];

    /// <summary>Whom he owns and could bring in.</summary>
    public IEnumerable<BioData> Unlocked => Record.UnlockedPlayers.Distinct().Except(Record.PlayingXI.P11Mid).Select(Find).OfType<BioData>();

    public IEnumerable<BioData> Locked => Biographies.BioData.Where(player => !Record.UnlockedPlayers.Contains(player.Mid) && !Has(player));

    /// <summary>Another value whenever players came or went.</summary>
    public (List<int>, int) Owned => (Record.UnlockedPlayers, Record.UnlockedPlayers.Count);

    public BioData? Captain => Places.FirstOrDefault(player => player?.Mid == Record.PlayingXI.CaptainId);

    public BioData? Keeper => Places.FirstOrDefault(player => player?.Mid == Record.PlayingXI.KeeperId);

    public bool IsFull => !Places.Contains(null);

    /// <summary>Why no match can begin with it, or null.</summary>
    public string? Problem => this switch
    {
        { IsFull: false } => "You need to form your Zezodadu 11 Squad first",
        { Captain: null, Keeper: null } => "You need to choose captain and wicketkeeper for your Zezodadu 11 Squad first",
        { Captain: null } => "You need to choose captain for your Zezodadu 11 Squad first",
        { Keeper: null } => "You need to choose wicketkeeper for your Zezodadu 11 Squad first",
        _ => null,
    };

    private MonoUserData Record => isMen ? CONTROLLER.totalUserData.userData.Tarvo : CONTROLLER.totalUserData.userData.WTarvo;

    private Bios Biographies => isMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen;

    /// <summary>Only batters and keepers keep wicket.</summary>
    public static bool CanKeep(BioData player) => !UltimateTeamDataHandler.Bowls(player);

    public bool Has(BioData player) => Record.PlayingXI.IsPlayingXI(player.Mid);

    /// <summary>Makes sense of a record that holds a player twice, or too few places, or one whom nobody knows.</summary>
    public void Mend()
    {
        var eleven = Record.PlayingXI;
        var places = Enumerable.Range(0, UltimateTeamDataHandler.MAX_PLAYER_CURRENT_SQUAD).Select(place =>
            eleven.P11Mid.ElementAtOrDefault(place) is var mid && Find(mid) is not null && eleven.P11Mid.IndexOf(mid) == place ? mid : Nobody).ToList();
        if (!places.SequenceEqual(eleven.P11Mid))
        {
            Keep(places);
        }
    }

    /// <summary>Puts an owned player into an empty place, or tells why he may not come.</summary>
    public string? Draft(BioData player, int place)
    {
        if (Places[place] is not null || !Unlocked.Contains(player))
        {
            return null;
        }
        var problem = UltimateTeamDataHandler.Problem(Players, player);
        return problem ?? Put(player, place);
    }

    /// <summary>Puts an owned player into the place of another one, or tells why he may not come.</summary>
    public string? Replace(BioData leaves, BioData comes)
    {
        if (!Has(leaves) || !Unlocked.Contains(comes))
        {
            return null;
        }
        var problem = UltimateTeamDataHandler.Problem(Players, comes, leaves);
        return problem ?? Put(comes, PlaceOf(leaves));
    }

    /// <summary>Two players of the eleven exchange their places in the batting order.</summary>
    public void Swap(BioData one, BioData other)
    {
        if (Has(one) && Has(other))
        {
            var places = Record.PlayingXI.P11Mid.ToList();
            (places[PlaceOf(one)], places[PlaceOf(other)]) = (other.Mid, one.Mid);
            Keep(places);
        }
    }

    public void MakeCaptain(BioData player)
    {
        if (Has(player))
        {
            Record.PlayingXI.CaptainId = player.Mid;
            Save();
        }
    }

    public void MakeKeeper(BioData player)
    {
        if (Has(player) && CanKeep(player))
        {
            Record.PlayingXI.KeeperId = player.Mid;
            Save();
        }
    }

    public int PlaceOf(BioData player) => Record.PlayingXI.P11Mid.IndexOf(player.Mid);

    private static void Save() => UserDataSynchronizer.instance?.SaveUserData();

    private BioData? Find(int mid) => Biographies.GetBioData(mid);

    private string? Put(BioData player, int place)
    {
        var places = Record.PlayingXI.P11Mid.ToList();
        places[place] = player.Mid;
        Keep(places);
        return null;
    }

    /// <summary>Who leaves the eleven neither leads it nor keeps.</summary>
    private void Keep(List<int> places)
    {
        var eleven = Record.PlayingXI;
        eleven.P11Mid = places;
        eleven.CaptainId = places.Contains(eleven.CaptainId) ? eleven.CaptainId : Nobody;
        eleven.KeeperId = places.Contains(eleven.KeeperId) ? eleven.KeeperId : Nobody;
        Save();
    }
}
