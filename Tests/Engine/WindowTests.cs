using System.Numerics;

namespace Tests;

public sealed class WindowTests
{
    [WindowFact]
    public void A_seed_plays_the_same_with_and_without_a_window()
    {
        var unseen = Wander(window: false);
        App.HideWindow();
        Assert.Equal(unseen, Wander(window: true));
    }

    private static List<Vector3> Wander(bool window)
    {
        using var host = new Host("", seed: 5, window, ("Field", () => new TestScene(("a", () => new Wanderer()), ("b", () => new Wanderer()))));
        var places = new List<Vector3>();
        for (var part = 0; part < 10; part++)
        {
            host.RunSteps(1000);
            if (window)
            {
                host.Show();
            }
            places.AddRange(Scene.Current.Root.Children.Select(each => each.Position));
        }
        return places;
    }

    private sealed class Wanderer : Component
    {
        protected override void Begin() => Go();

        private void Go() =>
            Owner.MoveTo(new Vector3(Dice.Real(-9, 9), 0, Dice.Below(-9, 9)), Dice.Real(.1f, 1)).Then(() => After(Dice.Real(0, .1f), Go));
    }
}
