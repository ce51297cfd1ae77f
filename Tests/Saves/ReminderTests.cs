/*
 * Checks the sentences that call a player back to a match or a league he has left. Each test
 * stores a state, through AutoSave.SaveNow or straight into EncryptedPrefs, and then asks AutoSave
 * what it finds there. A found match comes as its key and its record joined by an @, and
 * ParseSavedMatchUncheck makes the sentence from the two.
 */
namespace Tests;

/// <summary>What reminds the player of something that he has left.</summary>
public sealed class ReminderTests : IDisposable
{
    private readonly Host host = new("", seed: 1, window: false);

    public void Dispose() => host.Dispose();

    /// <summary>The player's side has 61 runs, the other one 80.</summary>
    [Theory]
    [InlineData(1, 0, "You have scored 61 runs, come back and score more!")]
    [InlineData(1, 1, "Come back and defend your 61 runs and, bowl them out!")]
    [InlineData(0, 0, "They have only scored 80 runs, come back and bowl them out! ")]
    [InlineData(0, 1, "You need only 20 more runs to win!,")]
    public void A_single_match_is_told_by_its_score(int meFirst, int innings, string told)
    {
        QuickMatch.Enter(overs: 1);
        (CONTROLLER.meFirstBatting, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (meFirst, innings, 81);
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = (61, 80);
        AutoSave.SaveNow();
        // A super over is stored as well, so the search has two to choose from and must name the
        // quick match.
        EncryptedPrefs.SetString("SO_Tarvo", "later");

        // Split into two at most, so that a further @ within the record stays part of it.
        var found = AutoSave.ChekForUnfinishedMatch().Split('@', 2);

        Assert.Equal("Exhi_Tarvo", found[0]);
        // In a chase the sentence counts from the target: 81 - 61 = 20 runs to win.
        Assert.Equal(told, AutoSave.ParseSavedMatchUncheck(found[1], found[0]));
    }

    /// <summary>The menu went on to tell the match before it.</summary>
    [Fact]
    public void A_tied_match_is_told_by_the_super_over_that_was_left()
    {
        QuickMatch.Enter();
        Sides.BattingClub.currentMatchScores = 80;
        AutoSave.SaveNow();
        CONTROLLER.isSuperOver = true;
        (Sides.BattingClub.currentMatchScores, Sides.BattingClub.currentMatchBalls) = (5, 2);
        // The match with 80 runs is already stored, so two records now exist; the one with 5 runs
        // after 2 balls must be told.
        AutoSave.SaveNow();

        Assert.EndsWith(" 0-5, over 0.2", AutoSave.FindLeftMatch(CONTROLLER.GameMode.QuickPlay)?.Score, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("MyTarvoData", "0|3|", "Show the League that you are the best, Come back and Game on%Tarvo League Tournament")]
    [InlineData("MyU11WTarvoData", "2|8|", "You have only one more match to your Glory!, %Women's Zezodadu 11 Tournament")]
    [InlineData("MyWTarvoData", "3|2|", "")]
    [InlineData("Other", "0|", "")]
    public void A_league_is_told_by_its_stage(string key, string progress, string told)
    {
        EncryptedPrefs.SetString(key, progress);

        // The sentence and the name of the tournament are parted by a percent sign. An unknown key
        // gives an empty text, and so does the progress 3|2|.
        Assert.Equal(told, AutoSave.checkForUnfinishedTournament());
        Assert.Equal("", AutoSave.ChekForUnfinishedMatch());
    }
}
