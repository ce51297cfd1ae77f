/*
 * Builds a page from given widgets and drives it through Devices as a player would. Each helper
 * sets the input first and then runs steps on the host, so that the page has reacted when the
 * helper returns. Click is Hold followed by Release.
 */
namespace Tests;

/// <summary>A page of widgets, worked by mouse and keyboard as a player does. Places count from the top left corner.</summary>
internal sealed class TestPage(params Widget[] parts) : Screen
{
    public override bool TakesKeys => true;

    public static Host Show(params Widget[] parts) => TestScene.Play(("page", () => new TestPage(parts)));

    public static void Click(Host host, float right, float down)
    {
        Hold(host, right, down);
        Release(host);
    }

    public static void Hold(Host host, float right, float down)
    {
        // Devices count upwards from the bottom of a 720 high screen, so 100 down becomes 620.
        Devices.Move(right, 720 - down);
        Devices.Press();
        host.RunSteps(1);
    }

    public static void Move(Host host, float right, float down)
    {
        Devices.Move(right, 720 - down);
        host.RunSteps(1);
    }

    public static void Release(Host host)
    {
        Devices.Release();
        host.RunSteps(2);
    }

    public static void Strike(Host host, params Key[] keys)
    {
        foreach (var key in keys)
        {
            // Pressed and released without a step between, so even the shortest stroke has to be
            // noticed.
            Devices.Press(key);
            Devices.Release(key);
            host.RunSteps(2);
        }
    }

    public static void StrikeWith(Host host, Key held, params Key[] keys)
    {
        Devices.Press(held);
        host.RunSteps(1);
        Strike(host, keys);
        Devices.Release(held);
        host.RunSteps(1);
    }

    protected override Widget Layout() => new Layers(parts);
}
