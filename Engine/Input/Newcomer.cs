using System.Numerics;

namespace Engine;

/// <summary>
/// Somebody who has never seen the game and looks for something with his mouse: he clicks what is highlighted. Where
/// nothing is, he drags over the picture and clicks on it.
/// </summary>
internal sealed class Newcomer(string goal)
{
    private const int StepsOfAThought = 24, MostThoughts = 6000;

    private int steps;
    private Vector2 place;
    private bool drags;

    /// <summary>Goes on for a step; false once what he looks for is there.</summary>
    public bool Seeks()
    {
        var (thought, step) = (steps / StepsOfAThought, steps++ % StepsOfAThought);
        switch (step)
        {
            case 0 when Overlay.Find(goal) is not null:
                return false;
            case 0 when thought == MostThoughts:
                throw new InvalidOperationException(
                    $"The highlighted buttons do not lead to \"{goal}\", but to: {Overlay.Names()}.");
            case 0:
                LookRound(thought);
                Devices.Move(place.X, place.Y);
                Devices.Press();
                break;
            case 4 when drags:
                Devices.Move(place.X, place.Y + App.Size.Y * .2f);
                break;
            case 6:
                Devices.Release();
                break;
        }
        return true;
    }

    private void LookRound(int thought)
    {
        var highlighted = Overlay.Offered().FirstOrDefault(each => each.Control is Button { Main: true });
        drags = highlighted.Control is null && thought % 2 == 0;
        place = highlighted.Control is null ? new Vector2(App.Size.X / 2, App.Size.Y * .45f) : highlighted.Place;
    }
}
