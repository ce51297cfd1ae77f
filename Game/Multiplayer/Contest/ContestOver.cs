/*
 * Lays the result of a contest over the match: the player's place, a table of all scores, his
 * reward and the ways out. ShowMultiPlayerGameOver fills the widgets that Layout has placed,
 * reading the standings from Multiplayer.playerScores. Both ways out run through Leave, which
 * notes the next page before it quits the match. That page matters to the connection:
 * MultiplayerController disconnects on its return unless the page is GameController.ContestPage.
 */
using SkiaSharp;

namespace Game;

/// <summary>The contest is over: the player's place, the table and his reward.</summary>
public sealed class ContestOver : MatchPage
{
    private readonly FigureSlab figure = new(350, 190);
    private readonly Text
        GameOverRankNumberText = new("", TextStyle.Hero.At(200)),
        GameOverRankSuperImposeText = new("", TextStyle.Hero.At(74), Tone.Optic),
        title = new("", TextStyle.Hero.At(64)),
        RewardCoinCountText = new("", TextStyle.Number.At(36), Tone.Coin);

    private readonly Column rows = new(6);
    /// <summary>
    /// Put together once the player's own score is found, and read by the Share button only when it
    /// is clicked.
    /// </summary>
    private string contentToShare = "";

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    /// <param name="reward">It is in the wallet already.</param>
    public void ShowMultiPlayerGameOver(int reward)
    {
        GiveTimeToLook();
        ShowMe();
        // The back key does the same as the "Main menu" button.
        OLNavigationCn.AddBackCallBack(GoToMainMenu);
        figure.Arrive(Photo.Captain(CONTROLLER.myTeamIndex), ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Light(.06f));
        RewardCoinCountText.Value = PlainNumber.Write(reward);
        var scores = Multiplayer.playerScores;
        // The table sorts by Rank itself and so does not depend on the order of the list; equal
        // ranks keep the order they had there.
        rows.Fill([.. scores.OrderBy(static score => score.Rank).Select(Line)]);
        if (scores.Find(static score => score.IsMe) is not { } mine)
        {
            // Without a score of his own the player still sees the table and the reward, but there
            // is no place to put into words.
            title.Value = "The contest is over";
            return;
        }
        (GameOverRankNumberText.Value, GameOverRankSuperImposeText.Value) = (PlainNumber.Write(mine.Rank), ContestPlace.Suffix(mine.Rank));
        // InWords gives "Second of ..." for rank 2 among several, and "The last one standing" when
        // a single score is left.
        title.Value = ContestPlace.InWords(mine.Rank, scores.Count);
        // The number of players is never told as less than two: a single remaining score still
        // reads "2 player Multiplayer match".
        contentToShare = $"{CONTROLLER.ud_UserName} came {mine.Rank}{ContestPlace.Suffix(mine.Rank)} in Tarvo Cricket - {Math.Max(2, scores.Count)} player Multiplayer match.";
    }

    /// <summary>Back to the doors, where the same players may meet again.</summary>
    public void ReplayMatch() => Leave(ServerManager.Instance is { IsOpen: true } ? GameController.ContestPage : "mainmenu");

    public void GoToMainMenu() => Leave("mainmenu");

    /// <summary>
    /// The texts and rows set in here are the fields themselves, so new values show without the
    /// layout being built again.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true },
        figure,
        new Row(4, GameOverRankNumberText.Size(height: 190), GameOverRankSuperImposeText.Size(height: 96)).Packed(Side.Start).At(0, 0, 226, 42),
        new Column(
            0,
            new Text(MultiplayerController.Mode, TextStyle.Label.At(20), Tone.Optic),
            title,
            new Space(8),
            Marks.Seam(600),
            new Space(18),
            rows,
            new Space(18),
            new Plate(new Skin(Tone.Coin.Fade(.12f), Radius: 8, Edge: Tone.Coin.Fade(.5f)), (24, 12),
                new Row(12, new Text("Reward", TextStyle.Strong).Grow(), Money.Coin(36), RewardCoinCountText)),
            new Space(18),
            new Row(
                16,
                new Button("Share", () => Sharing.Tell(contentToShare), height: 60).Grow(),
                new Button("Main menu", GoToMainMenu, height: 60).Grow(),
                new Button("Play again", ReplayMatch, main: true, height: 60).Grow()))
        .Size(600).At(1, .5f, -56));

    /// <summary>
    /// The player's own line wears his club's colour, with text colours taken from club.On() to
    /// suit it; the others get the plain row skin.
    /// </summary>
    private static Plate Line(MultiplayerScore score)
    {
        var club = ClubColours.Of(CONTROLLER.myTeamIndex).Main;
        return new Plate(
            score.IsMe ? new Skin(club.Light(.05f), club.Dark(.15f), 5, SKColors.White.Fade(.5f)) : Skin.Row, (18, 0), new Row(
                18,
                new Text(PlainNumber.Write(score.Rank), TextStyle.Number.At(26), score.IsMe ? club.On() : Tone.Text2).Size(width: 20),
                new Text(score.Username, TextStyle.Strong.At(24), score.IsMe ? club.On() : Tone.Text).Grow(),
                new Text(PlainNumber.Write(score.Score), TextStyle.Number.At(28), score.IsMe ? club.On() : Tone.Text)))
        { Height = 44 };
    }

    /// <summary>
    /// Once gameQuit is set, another click or the back key changes nothing, so the first choice of
    /// page stands. The page is set first so that it is known when GameQuitted runs.
    /// </summary>
    private void Leave(string page)
    {
        if (!GameModelScript.gameQuit)
        {
            CONTROLLER.CurrentPage = page;
            GameModelScript.GameQuitted();
        }
    }
}
