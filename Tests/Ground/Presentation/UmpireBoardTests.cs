namespace Tests;

public sealed class UmpireBoardTests
{
    /// <summary>After a six, and after a catch in the deep.</summary>
    [Theory]
    [InlineData(225, 90, 25)]
    [InlineData(0, 40, 14)]
    public void A_board_stands_behind_the_umpire_who_signals_and_in_no_other_picture(float angle, float distance, float height)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.ActionReplayToggle = 1);
        var (ground, board, seen) = (match.Ground, Scene.Current.Find("umpireAdBanner")!, 0);
        match.Bowl(eachStep: Look);
        match.Hit(BallFlight.Arc(angle, 26, distance, height, .5f));
        match.PlayUntil(() => seen > 45, withinSeconds: 40, Look);

        ground.resetReplayValues();
        ground.ShowReplay();
        match.PlayUntil(() => ground.replayModeValue && !ground.umpireCamera.Enabled);
        Look();
        match.Bowl(eachStep: Look);
        Assert.False(board.On);

        void Look()
        {
            var isSeen = board.On && board.Get<ModelView>()!.Enabled;
            seen += isSeen ? 1 : 0;
            Assert.True(!isSeen || (Camera.Current == ground.umpireCamera && ground.Umpiring.isUmpireInAction));
        }
    }
}
