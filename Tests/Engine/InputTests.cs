/*
 * Checks how events of pointer and keyboard become what a step sees in Input. Devices takes plain
 * events, Keyboard first finds the Key for a place and its sign, and InputScript plays written
 * lines through a host. The tests queue events, run one step at a time and compare what Input
 * tells in it.
 */
using SDL;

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

        // One step takes no more than one change of the touch or of a key. The move to 110 waits
        // behind the press, and A's second press behind its release.
        Assert.Equal("Began <100, 50> held pressed", Next());
        Assert.Equal("Ended <110, 50>", Next());
        Assert.Equal("held pressed", Next());
        Assert.Equal("held", Next());

        Devices.Press();
        Assert.Equal("Began <110, 50> held", Next());
        Assert.Equal("Still <110, 50> held", Next());
        Devices.Move(90, 40);
        Devices.Move(90, 45);
        // Moves do not wait for each other: the step sees just the last.
        Assert.Equal("Moved <90, 45> held", Next());

        string Next()
        {
            host.RunSteps(1);
            var touch = Input.Touch is { } finger ? $"{finger.Phase} {finger.Position}" : "";
            return $"{touch}{(Input.Held(Key.A) ? " held" : "")}{(Input.Pressed(Key.A) ? " pressed" : "")}".Trim();
        }
    }

    /// <summary>Hints name letters: Q and A have changed places in France, and Russia has others there.</summary>
    [Theory]
    [InlineData(SDL_Scancode.SDL_SCANCODE_Q, 'a', Key.A)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_A, 'q', null)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_A, 'ф', Key.A)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_3, '"', Key.Three)]
    public void A_letter_is_the_key_on_which_it_stands(SDL_Scancode place, char sign, Key? key) =>
        Assert.Equal(key, Keyboard.Find(place, (SDL_Keycode)sign));

    [Fact]
    public void A_key_is_let_go_also_when_another_letter_stands_on_it_by_then()
    {
        const SDL_Scancode place = SDL_Scancode.SDL_SCANCODE_A;
        using var host = TestScene.Play();
        Keyboard.Press(place, (SDL_Keycode)'a');
        host.RunSteps(1);
        Assert.True(Input.Held(Key.A));
        // The player has changed from English to French.
        Keyboard.Press(place, (SDL_Keycode)'q', again: true);
        // The release names only the place, so the keyboard must remember which Key was pressed
        // there, whatever sign came since.
        Keyboard.Release(place);
        host.RunSteps(1);
        Assert.False(Input.Held(Key.A));
    }

    [Fact]
    public void The_number_pad_has_arrows_wherever_nobody_writes_digits()
    {
        using var host = TestPage.Show(new TextField().Size(200).At(0, 0));
        Assert.Equal(Key.Left, Keyboard.Find(SDL_Scancode.SDL_SCANCODE_KP_4, SDL_Keycode.SDLK_KP_4));
        // The field now has the focus, so the pad's 4 must be left to it as a digit.
        TestPage.Click(host, 20, 20);
        Assert.Null(Keyboard.Find(SDL_Scancode.SDL_SCANCODE_KP_4, SDL_Keycode.SDLK_KP_4));
    }

    [Fact]
    public void A_script_plays_by_steps_and_finds_controls_by_their_text()
    {
        var seen = new List<string>();
        using var host = TestScene.Play(("page", () => new Page(() => seen.Add("play"))), ("watch", () => new Watch(seen)));
        // The number is the step in which a line acts; empty lines and what follows # are skipped.
        var script = new InputScript(["# the first page", "", "2 click PLAY", "3 key A # bowls", "5 press 10 20", "6 move 30 40", "7 release", "8 end"]);
        host.Play(script);
        // Scripts count from the top and touches from the bottom: 20 becomes 720 - 20 = 700.
        Assert.Equal(["play", "A at 3", "Began <10, 700> at 5", "Moved <30, 680> at 6", "Ended <30, 680> at 7"], seen);

        host.RunSteps(1);
        var fault = Assert.Throws<FormatException>(() => new InputScript(["1 key A", "2 key Ä"]));
        Assert.Equal("Line 2 is not understood: 2 key Ä", fault.Message);
        // A missing control shows only when the line is played, while a line that cannot be read
        // fails in the constructor.
        Assert.Throws<InvalidOperationException>(() => new InputScript(["1 click PAUSE"]).Play(1, host));
    }

    private sealed class Page(Action pressed) : Screen
    {
        protected override Widget Layout() => new Layers(new Button("PLAY", pressed).At(1, 1));
    }

    private sealed class Watch(List<string> seen) : Component
    {
        private int step;

        protected override void Step()
        {
            step++;
            if (Input.Pressed(Key.A))
            {
                seen.Add($"A at {step}");
            }
            // The click in step 2 is a touch as well and is left out here.
            if (Input.Touch is { } touch && step > 4)
            {
                seen.Add($"{touch.Phase} {touch.Position} at {step}");
            }
        }
    }
}
