namespace Tests;

public sealed class InputTests
{
    [Fact]
    public void A_press_and_its_release_between_two_steps_reach_one_step_each()
    {
        using var host = TestScene.Play();
        Devices.Move(100, 50);
        Devices.Press();
        Devices.Move(110, 50);
        Devices.Release();
        Devices.Press(Key.A);
        Devices.Release(Key.A);
        Devices.Press(Key.A);

        Assert.Equal("Began <110, 50> held pressed", Next());
        Assert.Equal("Ended <110, 50>", Next());
        Assert.Equal("held pressed", Next());
        Assert.Equal("held", Next());

        Devices.Press();
        Assert.Equal("Began <110, 50> held", Next());
        Assert.Equal("Still <110, 50> held", Next());
        Devices.Move(90, 40);
        Devices.Move(90, 45);
        Assert.Equal("Moved <90, 45> held", Next());

        string Next()
        {
            host.RunSteps(1);
            var touch = Input.Touch is { } finger ? $"{finger.Phase} {finger.Position}" : "";
            return $"{touch}{(Input.Held(Key.A) ? " held" : "")}{(Input.Pressed(Key.A) ? " pressed" : "")}".Trim();
        }
    }
}
