/*
 * Writes the state of the league back into the documents that JSONReader reads.
 * SaveMyFavouriteTeam gathers the side and squad of slot 0, which must have been filled before,
 * and SaveTarvoTeams the list of clubs. Both turn their document into JSON and hand it to
 * SealedText, and both do nothing when the file name is empty, which is how LeagueFiles marks
 * modes that save nothing.
 */
using System.Text.Json;
using SkiaSharp;

namespace Game;

/// <summary>Saves squads and tables of the league as sealed documents.</summary>
public static class JSONWriter
{
    /// <summary>Saves the player's whole squad.</summary>
    public static void SaveMyFavouriteTeam()
    {
        var (club, side, squad) = (CONTROLLER.TeamList[CONTROLLER.myTeamIndex], CONTROLLER.PlayingTeamList[0], CONTROLLER.TotalSquadList[0]);
        if (LeagueFiles.SavedSquad(club.abbrevation) is not { Length: > 0 } file)
        {
            return;
        }
        // The squad's captain and keeper are places in its list, but the document holds player
        // ids, which TakeSquad compares on reading. A captain at place 3 with pid 17 is saved as
        // 17. A rank that is no number is saved as 0.
        var document = new TeamDetails
        {
            Name = club.teamName,
            Abbr = club.abbrevation,
            Tcol = SetColor(side.teamThemeColor),
            Pcol = SetColor(side.patternColor),
            Hcol = SetColor(side.helmetColor),
            Ranking = PlainNumber.ReadInt(club.rank) ?? 0,
            CaptainIndex = squad.PlayerList[squad.CaptainIndex].BatsmanList.pid,
            KeeperIndex = squad.PlayerList[squad.KeeperIndex].BatsmanList.pid,
            PlayerDetails = Array.ConvertAll(squad.PlayerList, DetailOf),
        };
        SealedText.Write(file, Write(document));
    }

    /// <summary>Saves the clubs with their places in the table.</summary>
    public static void SaveTarvoTeams(string file)
    {
        if (file.Length > 0)
        {
            SealedText.Write(file, Write(new Tournament
            {
                Teams = Array.ConvertAll(
                    CONTROLLER.TeamList, club => new Team { Name = club.teamName, Abbr = club.abbrevation, Ranking = club.rank, Id = club.teamId }),
            }));
        }
    }

    public static void DeleteFile(string file) => Files.Delete(file);

    /// <summary>
    /// The form that JSONReader.ReadColour takes apart, such as "211|221|22"; transparency is
    /// dropped.
    /// </summary>
    public static string SetColor(SKColor colour) => $"{colour.Red}|{colour.Green}|{colour.Blue}";

    /// <summary>
    /// Shares the reader's options, because the documents hold their data in fields, which the
    /// serializer leaves out by default.
    /// </summary>
    public static string Write<T>(T document) => JsonSerializer.Serialize(document, JSONReader.jsonSerializerSettings);

    /// <summary>
    /// The reverse of MakeClubPlayer. Batting hand, bowling style and shirt number are left out,
    /// since reading takes them from the biography again.
    /// </summary>
    private static PlayerDetail DetailOf(PlayerInfo player)
    {
        var (batting, bowling) = (player.BatsmanList, player.BowlerList);
        // Bowling values are null for those who do not bowl. IsKeeper comes from canKeep, so it
        // tells who could keep; the squad's KeeperIndex tells who does.
        return new PlayerDetail
        {
            Name = player.PlayerName,
            BatAvg = batting.battingSkill,
            IsBowler = player.isBowler,
            IsCaptain = player.isCaptain,
            IsKeeper = player.canKeep,
            BowlAvg = player.isBowler ? bowling.bowlingSkill : null,
            BowlHand = player.isBowler ? bowling.BowlingHand : null,
            BowlType = player.isBowler ? bowling.bowlType : null,
            Pid = batting.pid,
            Hd = player.head,
            Hr = player.hair,
            Hrc = player.haircolor,
            Bm = player.beard,
            Bmc = player.beardcolor,
            Ibro = player.eyebrow,
            Ibroc = player.eyebrowcolor,
            Ib = player.eyeball,
            Sk = player.skin,
            Cap = player.cap,
            Ht = player.height,
            Id = batting.batsmanOrder,
            Pe = batting.playingXI,
        };
    }
}
