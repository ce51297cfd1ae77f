/*
 * Checks the record of a match that AutoSave writes, reads, refuses and deletes, and the player's
 * own field beside it. Most tests follow one path: Save fills a second innings with values that
 * are easy to recognise and writes it, the text is changed or not, and LoadGame reads it back.
 * Forget enters a new match in between, so that nothing is found merely because it was still
 * there. All this state is static, so every test begins with a new host and a new quick match.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tests;

public sealed class SavedMatchTests : IDisposable
{
    private readonly Host host = new("", seed: 1, window: false);

    public SavedMatchTests() => QuickMatch.Enter(overs: 1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Everything_comes_back_in_every_country_whatever_a_name_holds()
    {
        Save();
        var text = AutoSave.ReadFile();
        var country = CultureInfo.CurrentCulture;
        try
        {
            // A culture made with new can be changed, unlike the shared invariant one. With its
            // comma, -0.75 would be written as -0,75 if the record followed the player's country.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
            Forget();

            Assert.True(AutoSave.LoadGame());
            AutoSave.SaveNow();
        }
        finally
        {
            CultureInfo.CurrentCulture = country;
        }

        // The first text was written before the culture changed and the second under it, so this
        // covers reading and writing alike.
        Assert.Equal(text, AutoSave.ReadFile());
        Assert.Equal("<O\"Hara & Sons>", CONTROLLER.PlayingTeamList[0].PlayerList[3].PlayerName);
        Assert.Equal(new Vector3(-.75f, 0, -29.6f), CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList.posInfo.initialOTWPos);
        Assert.Equal((41, 7), (CONTROLLER.TargetToChase, CONTROLLER.TournamentSixes));
        // The next one is a hat-trick.
        Assert.Equal(2, CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList.WicketsInBallCount);
    }

    [Fact]
    public void A_damaged_match_changes_nothing_and_is_dropped()
    {
        Save();
        var text = AutoSave.ReadFile();
        // Cuts the record at some forty places, from near its beginning to near its end.
        for (var length = 40; length < text.Length; length += text.Length / 40)
        {
            Refuses(text[..length]);
        }
        // Then come a number out of range, a word for a number, a missing player and a missing
        // section. A replacement that finds nothing would leave a sound record, which loads and so
        // fails the test.
        Refuses(text.Replace("<mti>0</mti>", "<mti>99</mti>", StringComparison.Ordinal));
        Refuses(text.Replace("<nsi>1</nsi>", "<nsi>one</nsi>", StringComparison.Ordinal));
        Refuses(new Regex("<player .*?/>").Replace(text, "", count: 1));
        Refuses(text.Replace("<opcolor>", "<other>", StringComparison.Ordinal).Replace("</opcolor>", "</other>", StringComparison.Ordinal));

        void Refuses(string damaged)
        {
            AutoSave.WriteFile(damaged);
            Forget();
            var sides = CONTROLLER.PlayingTeamList[0];

            Assert.False(AutoSave.LoadGame());
            // A record must be read to its end before anything is taken from it: scores and target
            // stay at zero, and the side is still the same object.
            Assert.Equal((0, 0, sides), (CONTROLLER.TeamList[0].currentMatchScores, CONTROLLER.TargetToChase, CONTROLLER.PlayingTeamList[0]));
            Assert.False(AutoSave.HasMatch);
        }
    }

    [Fact]
    public void A_match_of_an_older_version_lacks_some_values()
    {
        // An unusual skill, to be recognised when it fills in for the special skill that the
        // record lacks.
        CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList.bowlingSkill = 71;
        Save();
        // Takes out five attributes and five elements, as if they had never been written. The two
        // values set next must not survive the loading, or an old match would inherit them from
        // the one before.
        AutoSave.WriteFile(Regex.Replace(
            AutoSave.ReadFile(), " (splbowlsk|obt|obaxn|oReachTime|Status1)=\"[^\"]*\"|<(isMField|learned|od|drone)>.*?</\\2>|<Rain>.*</Rain>", ""));
        (AutoSave.isManualField, AutoSave.learned) = (1, new(1, [], []));

        Assert.True(AutoSave.LoadGame());

        var bowler = CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList;
        // What is missing gets a value of its own: the special skill that of the normal one, the
        // bowling type null, the time to the crease 4 and the manual field 0.
        Assert.Equal((71, null, 4, 0), (bowler.specialBowlingSkill, bowler.bowlType, bowler.posInfo.timeToReachCrease, AutoSave.isManualField));
        Assert.Null(AutoSave.learned);
    }

    /// <summary>A number without an end could not be saved again, and a long row of strokes would hold up the match for good.</summary>
    [Theory]
    [InlineData("1e999", "", "")]
    [InlineData("0", "1e999", "")]
    [InlineData("0", "3e38", "")]
    [InlineData("0", "300,300,300,300,300,300,300,300,300,300,300", "")]
    [InlineData("0", "", "{\"X\":1e999,\"Y\":0,\"Z\":0}")]
    public void What_no_innings_can_have_taught_the_computer_is_forgotten(string lofts, string ways, string balls)
    {
        Save();
        var text = AutoSave.ReadFile();
        // 1e999 is beyond every floating-point type and is read as infinity. 3e38 still fits into
        // a float, and eleven times 300 is harmless one by one, yet both are too much for an
        // innings.
        AutoSave.WriteFile(text.Replace(
            "<learned>null<", $"<learned>{{\"Lofts\":{lofts},\"Ways\":[{ways}],\"Balls\":[{balls}]}}<", StringComparison.Ordinal));

        Assert.True(AutoSave.LoadGame());
        AutoSave.SaveNow();

        // Only what was learned is dropped and written as null again; the rest of the match is
        // kept as it was.
        Assert.Equal(text, AutoSave.ReadFile());
    }

    [Theory]
    [InlineData(CONTROLLER.GameMode.QuickPlay, CONTROLLER.GenderState.Men, "", "Exhi_Tarvo", "QPCF_Tarvo")]
    [InlineData(CONTROLLER.GameMode.QuickPlay, CONTROLLER.GenderState.Women, "", "Exhi_WTarvo", "QPCF_WTarvo")]
    [InlineData(CONTROLLER.GameMode.SuperOver, CONTROLLER.GenderState.Men, "", "SO_Tarvo", "SOCF_Tarvo")]
    [InlineData(CONTROLLER.GameMode.Tournament, CONTROLLER.GenderState.Men, "WTarvo", "Tour_WTarvo", "WTarvoCF")]
    [InlineData(CONTROLLER.GameMode.Zezodadu11, CONTROLLER.GenderState.Men, "U11Tarvo", "Tour_U11Tarvo", "U11TarvoCF")]
    [InlineData(CONTROLLER.GameMode.Tournament, CONTROLLER.GenderState.Men, "tarvo", "", "")]
    [InlineData(CONTROLLER.GameMode.BattingMultiplayer, CONTROLLER.GenderState.Men, "", "", "MPCF")]
    [InlineData(CONTROLLER.GameMode.CrispBucketChallenge, CONTROLLER.GenderState.Men, "", "", "")]
    public void Every_mode_has_its_own_match(
        CONTROLLER.GameMode mode, CONTROLLER.GenderState gender, string league, string key, string field)
    {
        (CONTROLLER.gameMode, CONTROLLER.genderState, CONTROLLER.tournamentType) = (mode, gender, league);

        // A tournament that is not known, such as the one in small letters, has no name for
        // either. Multiplayer has a field but no match to go back to.
        Assert.Equal((key, field), (AutoSave.GenerateFileName(), AutoSave.GenerateCustomFieldFileName()));
        AutoSave.WriteFile("text");
        // The text is no record, so HasMatch tells only that something is stored and not that it
        // can be loaded. Without a key nothing may count as stored.
        Assert.Equal(key.Length > 0, AutoSave.HasMatch);
    }

    [Fact]
    public void A_ball_is_written_once_and_a_super_over_beside_its_match()
    {
        AutoSave.SaveInGameMatch();
        AutoSave.SaveOnce();
        Assert.True(Preferences.IsStored("Exhi_Tarvo"));
        CONTROLLER.TeamList[0].currentMatchScores = 50;
        // The ball is already written, so this call leaves the record without the 50 runs. SaveNow
        // writes in any case.
        AutoSave.SaveOnce();
        Assert.DoesNotContain("<mcms>50", AutoSave.ReadFile(), StringComparison.Ordinal);

        CONTROLLER.isSuperOver = true;
        AutoSave.SaveNow();
        Assert.Contains("<mcms>50", AutoSave.ReadFile(), StringComparison.Ordinal);
        AutoSave.DeleteFile();
        // Only the super over's record is gone; the match that it belongs to still counts.
        Assert.True(AutoSave.HasMatch);

        Assert.DoesNotContain("<mcms>50", EncryptedPrefs.GetString("Exhi_Tarvo"), StringComparison.Ordinal);
        CONTROLLER.isSuperOver = false;
        AutoSave.DeleteFile();
        Assert.False(AutoSave.HasMatch);
    }

    [Fact]
    public void The_players_field_comes_back_and_a_damaged_one_counts_as_none()
    {
        var places = Enumerable.Range(0, 10).Select(slot => new Vector3(slot * 1.5f, 0, -slot)).ToArray();

        // The first place is saved as zero whatever it holds, which is why 9, 9, 9 comes back as
        // the 0, 0, 0 of the first slot.
        AutoSave.SaveCustomField([new Vector3(9, 9, 9), .. places[1..]]);
        Assert.Equal(places, AutoSave.LoadCustomFieldData());
        Assert.StartsWith("0 0 0|1.5 0 -1|", AutoSave.ReadCustomFieldData(), StringComparison.Ordinal);

        // The first place could be read, the second lacks a number and the third is a letter. None
        // is kept: all ten come back as zero.
        AutoSave.WriteCustomFieldData("0 0 0|1 2|x");
        Assert.Equal(new Vector3[10], AutoSave.LoadCustomFieldData());
        AutoSave.DeleteCustomFieldData();
        Assert.Equal("", AutoSave.ReadCustomFieldData());
    }

    /// <summary>The record was written once and stays as it is: who updates the game goes on with a match that he has left.</summary>
    [Fact]
    public void Every_value_of_a_record_keeps_its_name_and_its_meaning()
    {
        var record = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Content", "match-14.xml"));
        AutoSave.WriteFile(record);
        Assert.True(AutoSave.LoadGame());
        AutoSave.SaveNow();

        // Looks one way only: each old value must be found in the new record, which may hold more.
        // Equal entries count once, and their order does not matter.
        Assert.Empty(Values(record).Except(Values(AutoSave.ReadFile())));
        var (batsman, bowler) = (CONTROLLER.PlayingTeamList[0].PlayerList[3].BatsmanList, CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList);
        // Two names exchanged in both reading and writing would pass the comparison above, but not
        // these fixed numbers.
        Assert.Equal((31, 12, 4, 2, 33), (batsman.RunsScored, batsman.BallsPlayed, batsman.Fours, batsman.Sixes, batsman.FOW));
        Assert.Equal((17, 11, 1, 3, 2), (bowler.RunsGiven, bowler.BallsBowled, bowler.Maiden, bowler.Wicket, bowler.WicketsInBallCount));
        Assert.Equal(["33 17 2 4", "40 30 6 7"], new[] { Sides.UserClub, Sides.OpponentClub }.Select(static club =>
            $"{club.currentMatchScores} {club.currentMatchBalls} {club.currentMatchWickets} {club.currentMatchExtras}"));
        Assert.Equal((9, 3, 2), (CONTROLLER.RunsInAOver, CONTROLLER.WideInAOver, CONTROLLER.DotInAOver));

        // An attribute is listed with its element and an element with its parent. One that has
        // children is listed without its text, so that a value added inside it does not make it
        // look changed. The root is not among the descendants, so there is always a parent.
        static IEnumerable<string> Values(string record) => XElement.Parse(record).Descendants().SelectMany(static part =>
            part.Attributes().Select(value => $"{part.Name} {value}").Append($"{part.Parent!.Name} {part.Name} {(part.HasElements ? "" : part.Value)}"));
    }

    /// <summary>A second innings with something in every section.</summary>
    private static void Save()
    {
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.TournamentSixes) = (1, 41, 7);
        CONTROLLER.TeamList[0].currentMatchScores = 33;
        CONTROLLER.PlayingTeamList[0].PlayerList[3].PlayerName = "<O\"Hara & Sons>";
        CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList.posInfo.initialOTWPos = new Vector3(-.75f, 0, -29.6f);
        CONTROLLER.PlayingTeamList[1].PlayerList[8].BowlerList.WicketsInBallCount = 2;
        (AutoSave.ballUpdate, CONTROLLER.overData) = ("1$Wd-$W", "1$E#1#0$W#3#0$");
        AutoSave.SaveNow();
    }

    private static void Forget()
    {
        // Entering a match gives new sides, but the values below are set by hand because they
        // would otherwise keep what Save has put there.
        QuickMatch.Enter(overs: 1);
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.TournamentSixes) = (0, 0, 0);
        (AutoSave.ballUpdate, CONTROLLER.overData) = ("", "");
    }
}
