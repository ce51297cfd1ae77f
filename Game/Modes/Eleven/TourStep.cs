namespace Game;

/// <summary>What is said at a step of the tour, and what the picture of the page shows there.</summary>
/// <param name="Tab">The list that shows.</param>
/// <param name="Place">Beside what the step is about.</param>
/// <param name="Action">What can be done with the player.</param>
/// <param name="IsLifted">His card is about to be carried.</param>
internal sealed record TourStep(int Tab, string Topic, string Text, Spot Place, string? Action = null, bool IsLifted = false)
{
    /// <summary>Cards grow with the window: six stand in a row of the eleven, and five in the lists.</summary>
    private static readonly Spot besideTheCard = new(1 / 6f, 0, 130, 196), besideTheChoice = new(1 / 5f, 0, 140, 196), belowTheTabs = new(0, 0, 46, 176);

    private static readonly TourStep[] all =
    [
        new(0, "Your own eleven", "The best of all clubs in one side, and a league of its own to win with it. Here is how you form it.", new(.5f, .5f)),
        new(0, "Eleven", "Who stands here plays for you, and bats in this order.", belowTheTabs),
        new(1, "Unlocked", "Players who are yours and wait for their place.", belowTheTabs with { X = 0, Right = 190 }),
        new(2, "Locked", "Players still to win. The store has another one every day.", belowTheTabs with { Right = 340 }),
        new(0, "An empty place", "Press it, and choose who bats there.", besideTheCard),
        new(1, "Your choice", "One press, and the place that you have chosen is taken.", besideTheChoice, "Draft"),
        new(0, "One is in", "Ten more will follow, at most three from one club, and at least five who bowl.", besideTheCard),
        new(0, "Somebody better?", "Press a card of the eleven, and another player can take over its place.", besideTheCard, "Replace"),
        new(0, "Another order?", "Drag a card onto another one. The two change places.", besideTheCard, IsLifted: true),
        new(0, "Who leads?", "Name a captain and somebody who keeps wicket: a batter or a keeper. Then your league can begin.", new(5 / 6f, 0, -129, 380)),
    ];

    public static TourStep Of(U11TutorialState state) => all[(int)state - 1];
}
