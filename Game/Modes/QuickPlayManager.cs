/*
 * Shows the quick play page and lets the player continue a waiting match, start a new one or go
 * back to the main menu. Layout creates both buttons, and Show adapts them each time to whether a
 * saved match exists; the presses themselves are handled by QuickMatch.
 */
namespace Game;

/// <summary>Single matches against a club of the league.</summary>
public sealed class QuickPlayManager : Panel
{
    /// <summary>
    /// Null until Layout has run, so nothing may touch them earlier.
    /// </summary>
    private Button goOn = null!, play = null!;

    public static QPCost qpCost { get; } = new();

    protected override Action? Back => Leave;

    public override void Show()
    {
        base.Show();
        // With a match waiting, Continue appears as the main button and the other reads "New
        // match"; without one, only "Play" is left and becomes the main button.
        var waits = AutoSave.HasMatch;
        (goOn.On, play.Main, play.Value) = (waits, !waits, waits ? "New match" : "Play");
    }

    /// <summary>Forgets the choices and the unfinished match of a league.</summary>
    public void ResetQuickPlay(CONTROLLER.GenderState league)
    {
        // Row 0 holds the men's keys; any other value, None included, clears row 1.
        var row = league == CONTROLLER.GenderState.Men ? 0 : 1;
        for (var column = 0; column < CONTROLLER.qpPrefKeys.GetLength(1); column++)
        {
            EncryptedPrefs.DeleteKey(CONTROLLER.qpPrefKeys[row, column]);
        }
    }

    protected override Widget Layout()
    {
        (goOn, play) = (new Button("Continue", QuickMatch.GoOn, main: true, height: 64).Size(300), new Button("Play", QuickMatch.Play, main: true, height: 64).Size(300));
        return Page.Of(
            PageBackdrop.Dim(.5f),
            Page.Header("Quick play", "Two overs a side", Leave, Page.Wallet()),
            new Layers(
                new PhotoFigure($"Photos/Batter/{CONTROLLER.myTeamIndex}", 300).At(1, 1, -260, 40),
                new Column(18, new Text("Pad up", TextStyle.Hero), new Text("Six balls an over, two overs, ten wickets. More runs win.", TextStyle.Body.At(20), Tone.Text2), goOn, play)
                    .Packed(Side.Start).At(0, .45f)).Grow(),
            Page.Foot(null, ("ESC", "Back"), ("ENTER", "Play")));
    }

    private void Leave()
    {
        Disable();
        gameController.mainMenuManager.Show();
    }
}

/// <summary>What a single match costs.</summary>
public sealed class QPCost
{
    public int TotalCoins() => CONTROLLER.QPGift.GetQPFee();
}
