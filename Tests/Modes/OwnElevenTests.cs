/*
 * Tests the eleven that a player picks from all clubs, without drawing its pages. OwnEleven holds
 * places, captain and keeper, UltimateSquadManeger turns presses into changes of it, and
 * UltimateTeamDataHandler.Problem says why a player may not come in. Fixed cases pin the limits
 * and messages; then a random walk presses anything in any order and has Check compare the eleven
 * with its rules after every press. Elevens and lists read from CONTROLLER.totalUserData, which
 * Own and Start replace wholly or in part.
 */
using Tools.Saves;

namespace Tests;

/// <summary>The eleven of all clubs as a plain model: who may come in, and that nobody is ever lost.</summary>
public sealed class OwnElevenTests : IDisposable
{
    /// <summary>
    /// Compared letter by letter with what the game says, so a change of wording there must be made
    /// here too.
    /// </summary>
    private const string Club = "Can't add more than 3 players from a single club.", NeedsBatter = "A minimum of 1 player with batting skills is required",
        NeedsBowlers = "A minimum of 5 players with bowling skills is required", NoSquad = "You need to form your Zezodadu 11 Squad first",
        NoLeader = "You need to choose captain for your Zezodadu 11 Squad first", NoKeeper = "You need to choose wicketkeeper for your Zezodadu 11 Squad first";

    private readonly Host host;

    public OwnElevenTests()
    {
        host = new Host("", seed: 1, window: false, ("First", () => new SavingScene()));
        // The players of all clubs must be loaded before an eleven is made, as the tests draw on
        // these lists.
        JSONReader.LoadAllBios();
    }

    public void Dispose() => host.Dispose();

    /// <param name="eleven">A player for each letter, B batter, W keeper, L bowler, A all-rounder; the number is his club.</param>
    /// <param name="leaves">The place of who goes out; -1 where there is room.</param>
    [Theory]
    [InlineData("B1B1B1", "L1", -1, Club)]
    [InlineData("B1B1B1", "L1", 0, null)]
    [InlineData("B1B1B1B2", "L1", 3, Club)]
    [InlineData("B1B1B2B2W3W3", "B4", -1, NeedsBowlers)]
    [InlineData("B1B1B2B2W3W3", "A4", -1, null)]
    [InlineData("L1L1L2L2A3A3L4L4L5L5", "A6", -1, NeedsBatter)]
    [InlineData("L1L1L2L2A3A3L4L4L5L5B6", "A6", 10, NeedsBatter)]
    [InlineData("L1L1L2L2A3A3L4L4L5L5B6", "B7", 9, null)]
    [InlineData("B1B1B2B2W3W3L4L4L5L5A6", "B7", 10, NeedsBowlers)]
    [InlineData("B1B1B2B2W3W3L4L4L5L5A6", "W7", 0, null)]
    [InlineData("L1L1L2L2A3A3L4B4", "L6", 7, null)]
    public void An_eleven_keeps_to_its_limits(string eleven, string comes, int leaves, string? problem)
    {
        // Two characters make a player, so a club number has one digit.
        var players = eleven.Chunk(2).Select(Player).ToArray();
        // A leaver of -1 gives null, nobody. Six who do not bowl are allowed, a seventh is not,
        // since only four places would be left for five bowlers. An all-rounder counts as a bowler
        // but not as a batter. The batter is asked for only when the last place is filled: in the
        // last row the only one goes out of eight without a complaint.
        Assert.Equal(problem, UltimateTeamDataHandler.Problem(players, Player([.. comes]), players.ElementAtOrDefault(leaves)));

        // The keeper's role has more text behind it, so that a check for the exact word would not
        // pass here.
        static BioData Player(char[] text) => new() { PRoll = text[0] switch { 'B' => "BAT", 'W' => "WKB$x", 'L' => "BOW", _ => "A-R" }, Tid = text[1] - '0' };
    }

    [Fact]
    public void A_league_needs_eleven_a_captain_and_a_keeper()
    {
        var (squad, said) = (new UltimateSquadManeger(new OwnEleven(isMen: true), _ => { }), new List<string?>());
        // The squad was made before, yet it offers these players, since its list follows the
        // user's data.
        Own(CONTROLLER.allTeamBiosMen.BioData.Select(player => player.Mid));
        said.Add(squad.Eleven.Problem);
        // The message changes from the missing players to the two missing posts only when all
        // eleven places are filled.
        Fill(squad);
        said.Add(squad.Eleven.Problem);
        // After this a selected player becomes captain; after the same call for the keeper, he
        // becomes keeper.
        squad.CaptainSelection();
        squad.SelectMeU11(squad.Eleven.Players[0]);
        squad.WickkiSelction();
        // A player who bowls is refused as keeper, so the message still asks for one. The choice
        // stays open, and the next selection needs no new call.
        squad.SelectMeU11(squad.Eleven.Players.First(UltimateTeamDataHandler.Bowls));
        said.Add(squad.Eleven.Problem);
        squad.SelectMeU11(squad.Eleven.Players.First(OwnEleven.CanKeep));
        said.Add(squad.Eleven.Problem);

        Assert.Equal([NoSquad, "You need to choose captain and wicketkeeper for your Zezodadu 11 Squad first", NoKeeper, null], said);
        // The captain gives up his place to a player whom the limits allow once he is gone. His
        // post must then be empty and not pass to the newcomer.
        squad.ReplaceInitialise(squad.Eleven.Captain!);
        squad.DraftOrReplaceAction(squad.Unlocked.Shown.First(player => UltimateTeamDataHandler.Problem(squad.Eleven.Players, player, squad.Waiting) is null));
        // The first 27 letters end behind "captain", where the message for one missing post and
        // that for both are still the same.
        Assert.Contains(NoLeader[..27], squad.Eleven.Problem);
    }

    [Fact]
    public void Filters_show_clubs_in_order_and_say_why_nobody_is_there()
    {
        var list = new UltimateSquadManeger(new OwnEleven(isMen: true), _ => { }).Unlocked;
        Assert.StartsWith("No players available...", list.Message);
        var all = CONTROLLER.allTeamBiosMen.BioData;
        // Bowlers taken from the end of the list backwards, so that they are not in order of their
        // clubs and the sorting can be seen.
        var (bowlers, keeper) =
            (all.Where(player => player.PRoll.StartsWith("BOW")).Reverse().Take(30)
                .ToArray(), all.First(player => player is { Tid: 2 } && player.PRoll.StartsWith("WK")));
        Own([.. bowlers.Select(player => player.Mid), keeper.Mid]);

        // Without a filter the players stand in the order in which they were unlocked.
        Assert.Equal([.. bowlers, keeper], list.Shown);
        list.FilterByRole(UltimateTeamPlayerType.BWL);
        // A filter sorts by club, and players of one club keep their order among themselves.
        Assert.Equal(bowlers.OrderBy(player => player.Tid), list.Shown);
        list.FilterByClub(keeper.Tid);
        list.FilterByRole(UltimateTeamPlayerType.WK);
        Assert.Equal([keeper], list.Shown);
        // The filter by role is still on, and no keeper is owned for this club. Only FilterAll
        // takes off both and shows 30 bowlers and a keeper.
        list.FilterByClub(0);
        Assert.Equal("No players match your selection.", list.Message);
        list.FilterAll();
        Assert.Equal(31, list.Shown.Count);
    }

    /// <summary>Presses in any order, players bought and withdrawn, and the program killed: against what an eleven must always be.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_nobody_is_lost_and_no_limit_broken(int seed)
    {
        const int presses = 10_000;
        // The seed makes a walk that has failed repeatable, press by press.
        var dice = new Draws(seed);
        var squads = Squads();
        var wasFull = 0;
        for (var press = 0; press < presses; press++)
        {
            var isMen = dice.Below(0, 2) == 0;
            var squad = squads[isMen ? 0 : 1];
            var before = squad.Eleven.Players.Count;
            var isWithdrawal = !Press(squad, dice);
            // An ordinary press may not leave fewer players than before. Only a withdrawal may,
            // and then the least is 0.
            Check(squad.Eleven, isWithdrawal ? 0 : before);
            wasFull += squad.Eleven.IsFull ? 1 : 0;
            // About 25 times in a walk the program is killed. Places, captain and keeper must come
            // back as they were, with nothing saved for the occasion. Empty places stay in the
            // joined text as gaps, so a player who has moved is noticed too.
            if (dice.Below(0, 400) == 0)
            {
                var saved =
                    squads.Select(each =>
                        (string.Join(' ', each.Eleven.Places.Select(player => player?.Mid)), each.Eleven.Captain?.Mid, each.Eleven.Keeper?.Mid)).ToArray();
                Start();
                // The squads are made anew, as the old ones belong to the data before the start.
                squads = Squads();
                Assert.Equal(saved,
                    squads.Select(each =>
                        (string.Join(' ', each.Eleven.Places.Select(player => player?.Mid)), each.Eleven.Captain?.Mid, each.Eleven.Keeper?.Mid)));
            }
            if (dice.Below(0, 50) == 0)
            {
                // One step back leaves whatever was begun, so a second one finds nothing to leave.
                squad.GoBack();
                Assert.False(squad.GoBack());
            }
        }
        // The eleven must be full after a quarter of the presses at least, or the limits would
        // have been tried mostly on elevens with room to spare.
        Assert.InRange(wasFull, presses / 4, presses);
    }

    /// <summary>
    /// Men first, then women; the walk picks by this place.
    /// </summary>
    private static UltimateSquadManeger[] Squads() => [new(new OwnEleven(isMen: true), _ => { }), new(new OwnEleven(isMen: false), _ => { })];

    /// <returns>False where players were taken away from him.</returns>
    private static bool Press(UltimateSquadManeger squad, Draws dice)
    {
        var (eleven, isMen) = (squad.Eleven, squad.Eleven.IsMen);
        var empty = Enumerable.Range(0, 11).Where(place => eleven.Places[place] is null).ToArray();
        // The cases are tried from the top, and a number whose condition fails goes on to the next
        // that fits. A 1 with no empty place drafts like 2 to 5, and a 3 with nobody to show
        // selects a player of the eleven. Where nothing fits, nothing is pressed.
        switch (dice.Below(0, 16))
        {
            case 0: squad.ActivateTab((U11CurrentTabState)dice.Below(0, 3)); break;
            case 1 when empty.Length > 0: squad.DraftInitialise(dice.OneOf(empty)); break;
            case <= 5 when squad.Unlocked.Shown is { Count: > 0 } shown: squad.DraftOrReplaceAction(dice.OneOf([.. shown])); break;
            case 6 when eleven.Players.Count > 0: squad.ReplaceInitialise(dice.OneOf([.. eleven.Players])); break;
            case <= 8 when eleven.Players.Count > 0: squad.SelectMeU11(dice.OneOf([.. eleven.Players])); break;
            case 9 when eleven.Players.Count > 0: eleven.Swap(dice.OneOf([.. eleven.Players]), dice.OneOf([.. eleven.Players])); break;
            case 10: squad.CaptainSelection(); break;
            case 11: squad.WickkiSelction(); break;
            case 12: squad.Unlocked.FilterByRole((UltimateTeamPlayerType)dice.Below(0, 4)); break;
            case 13: squad.Unlocked.FilterByClub(dice.Below(0, 8)); break;
            case 14: squad.Unlocked.FilterAll(); break;
            // Rolled only after a 15, so players are withdrawn about once in 1,600 presses;
            // otherwise the next case may unlock one.
            case 15 when dice.Below(0, 100) == 0:
                var (men, women) = (CONTROLLER.totalUserData.userData.Tarvo.UnlockedPlayers, CONTROLLER.totalUserData.userData.WTarvo.UnlockedPlayers);
                // The first three unlocked players are missing from the text for this squad's
                // side, while the other side is sent whole. Men stand before the bar, women behind
                // it.
                ProgressSync.UpdateU11Data($"{string.Join('p', men.Skip(isMen ? 3 : 0))}|{string.Join('p', women.Skip(isMen ? 0 : 3))}");
                return false;
            case 15 when squad.Locked.Shown is { Count: > 0 } locked:
                CONTROLLER.totalUserData.UnlockPlayerAndRemoveFromLocked(dice.OneOf([.. locked]).Mid, isMen ? 1 : 2);
                UserDataSynchronizer.instance!.SaveUserData();
                break;
        }
        return true;
    }

    /// <param name="least">So many players are in it at least.</param>
    internal static void Check(OwnEleven eleven, int least)
    {
        var (players, all) = (eleven.Players, eleven.IsMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen);
        Assert.Equal(11, eleven.Places.Count);
        Assert.InRange(players.Count, least, 11);
        // Sorted numbers of eleven, unlocked and locked together must be those of all players, so
        // one who is lost is noticed as well as one who stands in two lists.
        Assert.Equal(all.BioData.Select(player => player.Mid).Order(),
            players.Concat(eleven.Unlocked).Concat(eleven.Locked).Select(player => player.Mid).Order());
        Assert.True(players.GroupBy(player => player.Tid).All(club => club.Count() <= 3));
        // At most six may not bowl and at most ten may: a full eleven has 5 to 10 bowlers, and one
        // of seven players has at least 1. With six or fewer the lower limit asks for nothing.
        Assert.InRange(players.Count(UltimateTeamDataHandler.Bowls), players.Count - 6, 10);
        Assert.True(eleven.Captain is null || eleven.Has(eleven.Captain));
        Assert.True(eleven.Keeper is null || (eleven.Has(eleven.Keeper) && !UltimateTeamDataHandler.Bowls(eleven.Keeper)));
    }

    private static void Fill(UltimateSquadManeger squad)
    {
        // Takes the first player whom the limits allow, until no place is left. If nobody fits,
        // First throws, so Own must have unlocked enough players before.
        while (!squad.Eleven.IsFull)
        {
            squad.DraftOrReplaceAction(squad.Unlocked.Shown.First(player => UltimateTeamDataHandler.Problem(squad.Eleven.Players, player) is null));
        }
    }

    /// <summary>
    /// Sets the men's players only and replaces those he had.
    /// </summary>
    private static void Own(IEnumerable<int> players) => CONTROLLER.totalUserData.userData.Tarvo.UnlockedPlayers = [.. players];

    /// <summary>The program anew: what was not saved is gone.</summary>
    private static void Start()
    {
        // Memory is emptied first, so that what is read next can come only from what was saved.
        CONTROLLER.totalUserData = new();
        UserDataSynchronizer.instance!.GetUserData();
    }
}
