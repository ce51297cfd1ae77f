/*
 * Turns a squad document into the players of a match and puts them into CONTROLLER under a slot, 0
 * for the player's side and 1 for the opponents. TakeSquad leads: it makes each man from his squad
 * entry and his biography, settles who is captain and keeper, stores the whole squad and the
 * eleven, and then fills up the bowlers. The biographies have to be loaded before that. The
 * IsWhole checks let the reading methods turn down a saved document before it gets here.
 */
using System.Globalization;
using SkiaSharp;

namespace Game;

/// <summary>Makes the two sides of a match of squads.</summary>
public static partial class JSONReader
{
    /// <summary>The fewest bowlers with whom an eleven gets through its overs.</summary>
    private const int FewestBowlers = 5;
    /// <summary>
    /// Serves both for batsmen who are made to bowl and for bowlers whose squad entry gives no
    /// bowling average.
    /// </summary>
    private const float MakeshiftSkill = 60;
    private const string MakeshiftStyle = "RIGHT ARM FAST";

    /// <summary>
    /// Replaces both lists of the slot. The eleven keeps the order of the document; it is not
    /// sorted by batsmanOrder here.
    /// </summary>
    private static void TakeSquad(TeamDetails squad, int slot, int club)
    {
        var players = squad.PlayerDetails.Select((detail, place) => MakeClubPlayer(detail, club, place)).ToArray();
        foreach (var player in players)
        {
            // A squad may mark several who could; its own two numbers tell who does.
            player.isCaptain &= player.BatsmanList.pid == squad.CaptainIndex;
            // Only isKeeper is narrowed to one man. canKeep stays as the squad marked it, and
            // JSONWriter saves that one, so a reserve keeper is not lost.
            player.isKeeper &= player.BatsmanList.pid == squad.KeeperIndex;
        }
        var eleven = Array.FindAll(players, player => player.BatsmanList.playingXI);
        // The squad and the eleven share the same player objects, so what is changed in one shows
        // in the other.
        CONTROLLER.TotalSquadList[slot] = new PlayingTeamInfo { PlayerList = players };
        CONTROLLER.PlayingTeamList[slot] = new PlayingTeamInfo
        {
            teamName = squad.Name,
            abbrevation = squad.Abbr,
            teamThemeColor = ReadColour(squad.Tcol) ?? SKColors.White,
            patternColor = ReadColour(squad.Pcol) ?? SKColors.White,
            helmetColor = ReadColour(squad.Hcol) ?? SKColors.White,
            PlayerList = eleven,
        };
        // Has to follow the narrowing of isKeeper above, because the men marked as keepers are
        // passed over when bowlers are made.
        CompleteBowlers(eleven);
    }

    /// <summary>
    /// Adds what depends on the club and the place in the squad. The effect numbers come from the
    /// place alone: bowling runs from 13 to 25 and impact from 0 to 4, so place 14 gets 14 and 4. A
    /// player without a biography in this club makes Biographies.Of throw.
    /// </summary>
    private static PlayerInfo MakeClubPlayer(PlayerDetail detail, int club, int place)
    {
        var player = MakePlayer(detail, Biographies.Of(club, detail.Pid));
        (player.isKeeper, player.canKeep, player.isCaptain) = (detail.IsKeeper, detail.IsKeeper, detail.IsCaptain);
        (player.BatsmanList.batsmanOrder, player.BatsmanList.playingXI) = (detail.Id, detail.Pe);
        (player.sBowlFX, player.sImpactFX) = (place % 13 + 13, place % 5);
        return player;
    }

    /// <summary>What a player is in every side: name, looks and skills.</summary>
    private static PlayerInfo MakePlayer(PlayerDetail detail, BioData bio)
    {
        // The batting average of the squad feeds both batting skills, while hand, style and shirt
        // number come from the biography. A shirt number has at least two digits: 7 becomes "07".
        var player = new PlayerInfo
        {
            PlayerName = detail.Name,
            jerseyno = bio.JNo.ToString("00", CultureInfo.InvariantCulture),
            isBowler = detail.IsBowler,
            head = detail.Hd,
            hair = detail.Hr,
            haircolor = detail.Hrc,
            eyebrow = detail.Ibro,
            eyebrowcolor = detail.Ibroc,
            eyeball = detail.Ib,
            skin = detail.Sk,
            cap = detail.Cap,
            height = detail.Ht,
            BatsmanList = new BatsmenInfo
            {
                pid = detail.Pid,
                mid = bio.Mid,
                BattingHand = bio.PStyleBat,
                battingSkill = detail.BatAvg,
                batsmanTimingSkill = detail.BatAvg,
            },
        };
        (player.beard, player.beardcolor) = (detail.Bm ?? player.beard, detail.Bmc ?? player.beardcolor);
        // Others keep the BowlerList that their constructor gave them; CompleteBowlers may replace
        // it later.
        if (detail.IsBowler)
        {
            var skill = detail.BowlAvg ?? MakeshiftSkill;
            player.BowlerList = new BowlerInfo
            {
                BowlingHand = detail.BowlHand ?? "R",
                Style = bio.PStyleBowl.Length > 0 ? bio.PStyleBowl : MakeshiftStyle,
                bowlType = detail.BowlType ?? 0,
                bowlingSkill = skill,
                specialBowlingSkill = skill,
            };
        }
        return player;
    }

    /// <summary>Makes bowlers of the last men in the order where an eleven has too few; the keeper stays behind the stumps.</summary>
    private static void CompleteBowlers(PlayerInfo[] eleven)
    {
        // Negative when there are more than enough bowlers, hence the Max below, which then takes
        // nobody.
        var missing = FewestBowlers - eleven.Count(player => player.isBowler);
        // Goes from the last man upwards. With bowlers at places 9 to 11 and the keeper at 7, two
        // are missing, and the men at 8 and 6 get the ball. If too few men qualify, the eleven
        // stays short.
        foreach (var player in eleven.Reverse().Where(player => player is { isBowler: false, isKeeper: false }).Take(Math.Max(0, missing)))
        {
            // Batting skills are overwritten below too, so a better batsman drops to the makeshift
            // value and a worse one rises to it.
            player.isBowler = true;
            player.BowlerList = new BowlerInfo
            {
                BowlingHand = "R",
                Style = MakeshiftStyle,
                bowlType = 0,
                bowlingSkill = MakeshiftSkill,
                specialBowlingSkill = MakeshiftSkill,
            };
            (player.BatsmanList.battingSkill, player.BatsmanList.batsmanTimingSkill) = (MakeshiftSkill, MakeshiftSkill);
        }
    }

    /// <summary>A saved list names the same clubs as the shipped one.</summary>
    private static bool IsWhole(Tournament saved) =>
        Read<Tournament>(Assets.Read<string>(LeagueFiles.Catalogue), "the list of clubs") is { } shipped
        && saved.Teams.Select(team => team.Abbr).SequenceEqual(shipped.Teams.Select(team => team.Abbr));

    /// <summary>A saved squad can play: eleven men, all of whom are known in the club.</summary>
    private static bool IsWhole(TeamDetails saved, int club) =>
        saved.PlayerDetails.Count(player => player.Pe) == Eleven
        && saved.PlayerDetails.All(player => Biographies.BioData.Any(bio => bio.Tid == club && bio.Pid == player.Pid));
}
