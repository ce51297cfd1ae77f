/*
 * Plays or stages the pictures of the umpire and checks where his advertising board may appear.
 * One test lets a ball run its course and a replay follow it, with a local check called at each
 * step of the waits that take it. The other skips play: it puts the umpire's camera by hand into
 * each prepared shot, switches the board on and works out where its corners fall in the picture.
 * Both find the board by name in the current scene, so the match has to exist first.
 */
using System.Numerics;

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
        // Waiting for more than 45 looks that found the board keeps the check in Look from passing
        // merely because it never appeared.
        match.PlayUntil(() => seen > 45, withinSeconds: 40, Look);

        ground.Playback.resetReplayValues();
        ground.Playback.ShowReplay();
        match.PlayUntil(() => ground.replayModeValue && !ground.umpireCamera.Enabled);
        Look();
        match.Bowl(eachStep: Look);
        Assert.False(board.On);

        void Look()
        {
            var isSeen = board.On && board.Get<ModelView>()!.Enabled;
            seen += isSeen ? 1 : 0;
            // Reads as "if seen, then": a step without the board passes, and one with it needs
            // both the umpire's camera and an umpire in action.
            Assert.True(!isSeen || (Camera.Current == ground.umpireCamera && ground.Umpiring.isUmpireInAction));
        }
    }

    /// <summary>In one of 4:3 a third of it was cut off, and as the camera drew near also its lower edge in any other.</summary>
    [Theory]
    [InlineData(4, 3)]
    [InlineData(16, 10)]
    [InlineData(16, 9)]
    [InlineData(21, 9)]
    public void A_window_of_any_shape_shows_the_whole_board_beside_the_umpire(float wide, float high)
    {
        using var match = new HeadlessMatch();
        var (ground, board, shape) = (match.Ground, Scene.Current.Find("umpireAdBanner")!, wide / high);
        var camera = ground.umpireCamera.Owner;
        foreach (var umpire in ground.Umpires)
        {
            foreach (var picture in UmpirePicture.All)
            {
                var (shot, moves) = picture.Of(umpire.Position, umpire.Angles.Y, shape);
                shot.Take(ground.umpireCamera);
                UmpireBoard.umpireAdGO(true);
                foreach (var seconds in new[] { 0, 3.5f })
                {
                    camera.Position = shot.Place + moves * seconds;
                    // Two opposite corners are enough: the foot at plus half the width lies on the
                    // left of the picture, the top at minus half on the right.
                    var (left, right) = (Seen(board.ToWorld(new(UmpireBoard.Width / 2, 0, 0))), Seen(board.ToWorld(new(-UmpireBoard.Width / 2, UmpireBoard.Height, 0))));
                    // Heights run from -1 to 1 and widths from -shape to shape, so at 4:3 the left
                    // corner must stay right of -1.33.
                    Assert.True(left.X > -shape && left.Y > -1 && right.Y < 0, $"{picture} shows it from {left} to {right} after {seconds} s.");
                    Assert.True(right.X < Seen(umpire.ToWorld(Vector3.UnitY)).X - .2f, $"In {picture} he hides it after {seconds} s.");
                }
                UmpireBoard.umpireAdGO(false);
            }
        }

        // From the middle of the picture, 1 at its upper edge.
        Vector2 Seen(Vector3 place)
        {
            var at = camera.ToLocal(place);
            // Dividing by the depth gives the perspective, and dividing by the tangent of half the
            // viewing angle, turned from degrees into radians, brings the upper edge to 1.
            return new Vector2(at.X, at.Y) / at.Z / MathF.Tan(ground.umpireCamera.FieldOfView / 2 / GroundPlay.RAD2DEG);
        }
    }
}
