/*
 * Shows the result of a finished challenge and, for a signed-in player who is online, hands the
 * points over and lists the ranking that comes back. ShowMe fills in the scores first and then
 * calls checkForInternet, which either explains why there is no table or starts the request. The
 * rows and the noTable plate share one place in the layout, so the plate is switched off while
 * rows are due. From here the player shares the result, starts again or leaves.
 */
namespace Game;

/// <summary>All lives are lost: the sixes lie in the bucket, and the best of all players stand beside it.</summary>
public sealed class CrispGameOver : MatchPage
{
    private const float BucketWidth = 270;

    private readonly Text
        NoOfSixes = new("", TextStyle.Hero.At(110)), SixesText = new("", TextStyle.Hero.At(84)), pointsScored = new("", TextStyle.Big, Tone.Optic),
        best = new("", TextStyle.Big),
        message = new("", TextStyle.Heading, Tone.Text2, Side.Middle) { Lines = 3 };

    private readonly Column rows = new(7);
    private readonly Plate noTable;
    /// <summary>
    /// Begins as a line about the sixes, and becomes one about the rank once the player's own row
    /// has come.
    /// </summary>
    private string contentToShare = "";

    /// <summary>
    /// Built here because it holds the message field, which a field initializer could not refer to.
    /// </summary>
    public CrispGameOver() => noTable = new Plate(Skin.Glass, (40, 0), new Column(
        20, new Row(0, Icon.Trophy.Sized(64, Tone.Optic)).Packed(along: Side.Middle), message).Packed(along: Side.Middle));

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        AnalyticsController.Instance.logEvent("Crisp_Comp");
        // The number of sixes is part of the name: seven sixes count as Crisp_Comp_7.
        Count($"Crisp_Comp_{BucketChallenge.CrispNoOfsixes}");
        GiveTimeToLook();
        base.ShowMe();
        OLNavigationCn.AddBackCallBack(GoToMainMenu);
        // The best is read from what BucketChallenge.End has stored, so a new record shows here
        // only after End has run.
        UpdateScore();
        checkForInternet();
    }

    public void UpdateScore()
    {
        (NoOfSixes.Value, SixesText.Value) = (PlainNumber.Write(BucketChallenge.CrispNoOfsixes), BucketChallenge.SixesText);
        (pointsScored.Value, best.Value) = (PlainNumber.Write(BucketChallenge.CrispTotalPoint), PlainNumber.Write(BucketChallenge.Best));
    }

    /// <summary>Shows the best of all players, or why there is no table of them.</summary>
    public void checkForInternet()
    {
        (contentToShare, noTable.On) =
            ($"{PlainNumber.Write(BucketChallenge.CrispNoOfsixes)} {BucketChallenge.SixesText} in the Crisp Bucket Challenge in Tarvo Cricket.", true);
        // Clears the rows of an earlier table, which would otherwise stand behind the message.
        rows.Fill();
        if (!NetworkCheck.IsOnline)
        {
            message.Value = "You are offline: nobody hears of these points.";
        }
        else if (!PHPManager.IsSignedIn)
        {
            message.Value = "Sign in, and your points stand in this table.";
        }
        else
        {
            Run(FetchLBDataFromServer);
        }
    }

    /// <summary>Hands the points over; the answer is the table as it stands with them.</summary>
    public IEnumerator<Wait> FetchLBDataFromServer()
    {
        noTable.On = false;
        var table = BucketRank.Sync();
        // Waits for the answer; until then neither plate nor rows are seen.
        yield return table;

        (noTable.On, message.Value) = (!table.IsSuccess, "No table this time. Your next six may begin one.");
        // An answer without a data array gives an empty list, so the rows stay empty and the share
        // text stays as it was. Otherwise these are the first three and four more around the
        // player: at index 10 of 20 he gets indices 8 to 11.
        var ranked = BucketRank.Near(table);
        rows.Fill([.. ranked.Select(row => Ranks.Line(new LB_Datas(row.Rank, row.Name, row.Points, ""), row.IsMine))]);
        if (ranked.FirstOrDefault(row => row.IsMine) is { } mine)
        {
            contentToShare = $"{CONTROLLER.ud_UserName} came {mine.Rank} in the Crisp Bucket Challenge in Tarvo Cricket.";
        }
    }

    public void Share() => Sharing.Tell(contentToShare);

    public void restart()
    {
        AnalyticsController.Instance.logEvent("Crisp_Replay");
        Count("Crisp_Replay");
        // Sets sixes, points and lives back to zero before the ground loads again.
        BucketChallenge.Restart();
    }

    public void GoToMainMenu() => GameModelScript.GameQuitted();

    /// <summary>
    /// The bucket reads the number of sixes whenever it is painted, not when the layout is made.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, PageBackdrop.PaintNight) { Blocks = true },
        PageBackdrop.Dim(.45f, new(0xFFD92B2B)),
        new Column(-6, new Text("No lives left", TextStyle.Strong, Tone.Optic), new Row(18, NoOfSixes, SixesText)).Packed(Side.Start).At(0, 0, 64, 30),
        new Drawing(BucketWidth, 330, (canvas, box) => BucketPicture.Draw(canvas, box, BucketChallenge.CrispNoOfsixes)).At(0, 1, 150, -44),
        new Column(
            14,
            new Row(14, new Text("Leaderboard", TextStyle.Title).Grow(), new Text("Points", TextStyle.Label, Tone.Text2),
                pointsScored, new Text("Your best", TextStyle.Label, Tone.Text2), best),
            new Layers(rows, noTable).Size(height: 372),
            new Row(14, new Button("Menu", GoToMainMenu, height: 60), new Button("Share", Share, height: 60),
                new Button("Empty it and go again", restart, main: true, height: 60).Grow()))
            .Size(600).At(1, .5f, -60));

    /// <summary>
    /// Logs the same action twice, in the two forms that the analytics calls take.
    /// </summary>
    private static void Count(string action)
    {
        AnalyticsController.Instance.LogEvent("OtherModes", action);
        AnalyticsController.Instance.logEvent("OtherModes", ["OtherModes_Actions", action]);
    }
}
