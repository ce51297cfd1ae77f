namespace Game;

public enum PlayerRole { WicketKeeper, Batter, AllRounder, Bowler }

/// <summary>The eleven that the player picks from his squad. The squad itself stays as it was until the draft is kept.</summary>
public sealed class SquadDraft
{
    private const int Eleven = 11, FewestWhoBowl = 5, MostWhoBowl = 10;

    /// <summary>A bowler who bats as well as this is an all-rounder.</summary>
    private const float GoodBatting = 50;

    private readonly PlayingTeamInfo squad;
    private readonly bool[] isPicked;

    public SquadDraft(PlayingTeamInfo squad)
    {
        this.squad = squad;
        isPicked = Array.ConvertAll(squad.PlayerList, player => player.BatsmanList.playingXI);
    }

    public PlayerInfo[] Players => squad.PlayerList;

    public int Count => isPicked.Count(each => each);

    /// <summary>Places in the squad of the keepers who were picked.</summary>
    public int[] Keepers => [.. Enumerable.Range(0, Players.Length).Where(place => isPicked[place] && RoleOf(Players[place]) == PlayerRole.WicketKeeper)];

    /// <summary>Who keeps wicket now, if he was picked; else the first who can.</summary>
    public int UsualKeeper => Keepers.Contains(squad.KeeperIndex) ? squad.KeeperIndex : Keepers[0];

    /// <summary>Why no match can begin like this, or null.</summary>
    public string? Problem => Count != Eleven ? "You need to draft 11 Players."
        : Keepers.Length == 0 ? "You need at least 1 Wicketkeeper in Playing 11."
        : null;

    private int WhoBowl => CountOf(PlayerRole.Bowler) + CountOf(PlayerRole.AllRounder);

    public static PlayerRole RoleOf(PlayerInfo player) => player switch
    {
        { isBowler: true, BatsmanList.battingSkill: >= GoodBatting } => PlayerRole.AllRounder,
        { isBowler: true } => PlayerRole.Bowler,
        { canKeep: true } => PlayerRole.WicketKeeper,
        _ => PlayerRole.Batter,
    };

    /// <summary>Whether a filter shows him: a keeper who bats well is a batter too.</summary>
    public static bool Shows(PlayerRole filter, PlayerInfo player) =>
        RoleOf(player) == filter
        || (filter == PlayerRole.Batter && RoleOf(player) == PlayerRole.WicketKeeper && player.BatsmanList.battingSkill >= GoodBatting);

    public bool Has(int place) => isPicked[place];

    public bool IsCaptain(int place) => place == squad.CaptainIndex;

    public int CountOf(PlayerRole role) => Players.Where((player, place) => isPicked[place] && RoleOf(player) == role).Count();

    /// <summary>Takes a player in or out, or tells why he must stay where he is.</summary>
    public string? Turn(int place)
    {
        var bowls = Players[place].isBowler;
        var problem = IsCaptain(place) ? "Captain can’t be removed from Playing 11"
            : bowls && isPicked[place] && WhoBowl <= FewestWhoBowl ? "You need to draft at least 5 Bowlers or All-rounders"
            : bowls && !isPicked[place] && WhoBowl >= MostWhoBowl ? "You can't draft more than 10 Bowlers or All-rounders"
            : null;
        isPicked[place] ^= problem is null;
        return problem;
    }

    /// <summary>The eleven come first in the squad and bat in that order. One of them keeps wicket.</summary>
    /// <param name="keeper">His place in the squad.</param>
    public void Keep(int keeper, PlayingTeamInfo side)
    {
        for (var place = 0; place < Players.Length; place++)
        {
            (Players[place].BatsmanList.playingXI, Players[place].isKeeper) = (isPicked[place], place == keeper);
        }
        squad.PlayerList = [.. Players.OrderByDescending(player => player.BatsmanList.playingXI)];
        side.PlayerList = squad.PlayerList[..Eleven];
        for (var place = 0; place < Eleven; place++)
        {
            side.PlayerList[place].BatsmanList.batsmanOrder = place;
        }
        JSONWriter.SaveMyFavouriteTeam();
    }
}
