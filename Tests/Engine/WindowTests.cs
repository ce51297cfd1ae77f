/*
 * Checks what needs a real window: pictures, events of the system through SDL, and measures of the
 * graphics card. Each test is a WindowFact, which is skipped where the machine cannot draw, and
 * calls App.HideWindow before it opens a window. Most then make a Host with a scene, add a camera
 * and boxes under the root of Scene.Current, run steps and read pixels from TakePicture. Show and
 * Wander are shared by several checks or runs, and the small components at the end give a scene
 * something to fail, ask or move.
 */
using System.Numerics;
using SDL;
using SkiaSharp;

namespace Tests;

public sealed class WindowTests
{
    [WindowFact]
    public void A_seed_plays_the_same_with_and_without_a_window()
    {
        // Both runs start from the same seed, and the places must agree exactly. Should drawing
        // take even one number from Dice, or move something, all later places of the second run
        // would differ.
        var unseen = Wander(window: false);
        App.HideWindow();
        Assert.Equal(unseen, Wander(window: true));
    }

    [WindowFact]
    public void A_picture_is_upright_and_shows_nothing_that_its_camera_leaves_out()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        // One box lies above the middle of the view and one below it. A picture that is upside
        // down would fail both checks, since the upper spot would be black and the lower one not.
        Show("Subject", new Vector3(0, 1, 5));
        var other = Show("Other", new Vector3(0, -1, 5));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera { Without = [other] });
        host.RunSteps(1);

        using var picture = SKBitmap.FromImage(host.TakePicture()!);
        Assert.NotEqual(SKColors.Black, picture.GetPixel(picture.Width / 2, picture.Height * 3 / 10));
        Assert.Equal(SKColors.Black, picture.GetPixel(picture.Width / 2, picture.Height * 7 / 10));
    }

    /// <summary>The player still sees what he clicks.</summary>
    [WindowFact]
    public void Pages_show_before_a_world_that_cannot_be_drawn()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene(("page", () => new TestPage(new Drawing(90, 90, static (canvas, box) => canvas.Clear(SKColors.Red)))))));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera());
        new SceneObject("Fault", Scene.Current.Root).Add(new Unseeable());
        host.RunSteps(30);
        // The fault throws while the picture is prepared, and this test wants to see what the
        // player gets in spite of it, so Strict is off for the picture.
        Log.Strict = false;
        using var picture = SKBitmap.FromImage(host.TakePicture()!);
        Assert.Equal(SKColors.Red, picture.GetPixel(picture.Width / 2, picture.Height / 2));
        // Strict belongs to the type and not to this host, so the tests that run afterwards would
        // go on with whatever is left here.
        Log.Strict = true;
    }

    /// <summary>Nothing is drawn behind solid parts, but where one has just left there is a world.</summary>
    [WindowFact]
    public void The_world_shows_at_once_where_a_solid_part_has_left()
    {
        App.HideWindow();
        var plate = new Plate(new Skin(SKColors.Red), 0).Size(500, 300);
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene(("page", () => new TestPage(plate.At(.5f, .5f))))));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera());
        Show("Box", new Vector3(0, 0, 3));
        host.RunSteps(1);
        Assert.Equal(SKColors.Red, Middle());

        // No step runs between the move and the picture, so what lay hidden behind the plate must
        // be drawn in that very picture.
        plate.Spot = new Spot(0, 0);
        var atOnce = Middle();
        Assert.NotEqual(SKColors.Red, atOnce);
        // A second picture of the same state has the same colour, which shows that the first was
        // complete and not one behind.
        Assert.Equal(Middle(), atOnce);

        SKColor Middle()
        {
            using var picture = SKBitmap.FromImage(host.TakePicture()!);
            return picture.GetPixel(picture.Width / 2, picture.Height / 2);
        }
    }

    /// <summary>Otherwise keys of play are lost to those whose letters take several strokes.</summary>
    [WindowFact]
    public unsafe void The_system_makes_letters_of_keys_only_while_a_field_takes_them()
    {
        App.HideWindow();
        var field = new TextField().Size(200);
        using var host = new Host("", seed: 1, window: true, ("Form", () => new TestScene(("page", () => new TestPage(field.At(0, 0))))));
        host.RunSteps(2);
        Assert.False(MakesLetters());
        // The click at (20, 20) is within the field, which gives it the keys. The one at (900,
        // 600) is on empty page and takes them away, so the system must stop making letters.
        TestPage.Click(host, 20, 20);
        Assert.True(MakesLetters());
        TestPage.Click(host, 900, 600);
        Assert.False(MakesLetters());

        // Here a click beside it loses nothing.
        new SceneObject("Asker", Scene.Current.Root).Add(new Asker(field));
        // From this step on the field asks for the keys in each step in which they are free, so a
        // press on empty page does not end the making of letters.
        host.RunSteps(1);
        TestPage.Hold(host, 900, 600);
        Assert.True(MakesLetters());

        // Asks SDL itself about the first window, not the field, because the state of the system
        // is what matters here. The window is a pointer, hence the unsafe method.
        static bool MakesLetters() => SDL3.SDL_TextInputActive(SDL3.SDL_GetWindows()![0]);
    }

    /// <summary>A match that was paused in the evening lit the room until the morning.</summary>
    [WindowFact]
    public void The_display_stays_on_in_play_and_may_go_dark_before_a_page()
    {
        // Counted in steps, 60 to the second.
        const int minute = 3600;
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Room", () => new TestScene(("page", () => new TestPage()))));
        // The calls run in order and their steps add up: after half a minute the display must stay
        // on, and after one and a half it may go dark.
        Assert.Equal([false, true], [MayGoDark(steps: minute / 2), MayGoDark(minute)]);

        // Without a page in front this is play. The display is kept on again after a single step,
        // and a whole minute without input changes nothing.
        Scene.Current.Find("page")!.On = false;
        Assert.Equal([false, false], [MayGoDark(steps: 1), MayGoDark(minute)]);

        bool MayGoDark(int steps)
        {
            host.Show();
            host.RunSteps(steps);
            return SDL3.SDL_ScreenSaverEnabled();
        }
    }

    /// <summary>Several steps follow a slow picture. The first one took all, so that who let go in time was up to 39 ms too early.</summary>
    [WindowFact]
    public unsafe void What_came_late_in_a_slow_picture_waits_for_its_step()
    {
        const ulong minute = 60 * SDL3.SDL_NS_PER_SECOND;
        App.HideWindow();
        using var host = TestScene.Play();
        using var window = new Window((640, 360));
        // Takes all that came with the opening of the window, so that the steps below meet only
        // the two events pushed here.
        Next(isLast: true);
        // The press has a time long past and the release one a minute ahead. So the first step
        // takes the press, the second leaves the release waiting, and the last takes it regardless
        // of its time.
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1);
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDL3.SDL_GetTicksNS() + minute);

        Assert.Equal([TouchPhase.Began, TouchPhase.Still, TouchPhase.Ended], [Next(isLast: false), Next(isLast: false), Next(isLast: true)]);
        // The release lies a minute ahead, yet it is told as no more than one step ahead, so a
        // strange time from the system cannot throw off what is reckoned from it.
        Assert.Equal(-Clock.Step, Input.Touch!.EndedAgo);

        TouchPhase? Next(bool isLast)
        {
            window.ReadEvents(secondsAgo: .01, isLast);
            Devices.TakeStep();
            return Input.Touch?.Phase;
        }

        static void Push(SDL_EventType type, ulong time)
        {
            var told = new SDL_Event { button = new() { type = type, timestamp = time, button = (byte)SDLButton.SDL_BUTTON_LEFT } };
            SDL3.SDL_PushEvent(&told);
        }
    }

    /// <summary>Else one that shows 30 pictures a second would pass for a card that is too slow for 60.</summary>
    [WindowFact]
    public unsafe void Another_display_tells_anew_how_many_pictures_are_due()
    {
        App.HideWindow();
        using var host = TestScene.Play();
        using var window = new Window((640, 360));
        var due = App.PicturesDue;
        foreach (var change in new[] { SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED, SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED })
        {
            // A mark that reading the event must replace with the number found when the window was
            // made. Both events are tried: the window on another display, and the same display in
            // another mode.
            App.PicturesDue = 1;
            var told = new SDL_Event { common = new() { type = (uint)change } };
            SDL3.SDL_PushEvent(&told);
            window.ReadEvents(secondsAgo: 0, all: true);
            Assert.Equal(due, App.PicturesDue);
        }
    }

    /// <summary>What is drawn at twice the size lies where it was, with finer edges.</summary>
    [WindowFact]
    public void The_finest_level_shows_the_same_picture()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera());
        Show("Box", new Vector3(1, .5f, 6));
        host.RunSteps(1);
        var (high, ultra) = (Take(Quality.High), Take(Quality.Ultra));

        // The mean difference of all bytes, out of 255, may be half a unit at most. A box that was
        // shifted or of another size would change whole areas and exceed it.
        Assert.InRange(high.Zip(ultra, static (one, other) => Math.Abs(one - other)).Average(), 0, .5);
        // Finer edges have more values in between, so the highest level may not show fewer than
        // the other. The 2 rules out a picture of one value, which would pass the check above with
        // a difference of 0.
        Assert.InRange(high.Distinct().Count(), 2, ultra.Distinct().Count());

        byte[] Take(Quality quality)
        {
            Quality.Current = quality;
            using var picture = SKBitmap.FromImage(host.TakePicture()!);
            return picture.GetPixelSpan().ToArray();
        }
    }

    /// <summary>
    /// Without smoothing a slope is a flight of steps: each row of pixels lies up to half a one beside it. And where a scene had begun at
    /// the lowest level, nothing could be drawn at the highest one.
    /// </summary>
    [WindowFact]
    public void Edges_are_smooth_whichever_level_a_scene_began_with()
    {
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        new SceneObject("Camera", Scene.Current.Root).Add(new Camera());
        Show("Box", new Vector3(0, 0, 3)).Angles = new Vector3(0, 0, 14);
        host.RunSteps(1);
        // The result is left aside. The call is there to draw the first picture at the lowest
        // level before the others are tried.
        Unevenness(Quality.Low);

        Assert.All([Quality.Medium, Quality.High, Quality.Ultra], quality => Assert.InRange(Unevenness(quality), 0, .12));

        double Unevenness(Quality quality)
        {
            Quality.Current = quality;
            using var picture = SKBitmap.FromImage(host.TakePicture()!);
            // 120 rows around the middle, in which the left edge of the tilted box is one straight
            // line.
            var (middle, rows) = (picture.Width / 2, Enumerable.Range(picture.Height / 2 - 60, 120).ToList());
            // How far the box reaches to the left, to parts of a pixel.
            var reach = rows.ConvertAll(row => Enumerable.Range(0, middle).Sum(column => picture.GetPixel(column, row).Green) / (double)picture.GetPixel(middle, row).Green);
            // The first and the last 40 of the 120 rows have their middles 80 rows apart, so this
            // is the shift of the edge per row.
            var slope = (reach[^40..].Average() - reach[..40].Average()) / 80;
            // Without the slope a straight edge leaves the same number in each row, and the root
            // of the mean square tells how far the rows stray from it. At 14 degrees the edge
            // shifts about a quarter of a pixel per row; in whole pixels the rows would be off by
            // 0, .25, .5 and .75 in turn, which gives about .28, well over the allowed .12.
            var off = reach.Select((each, row) => each - slope * row).ToList();
            return Math.Sqrt(off.Average(each => Math.Pow(each - off.Average(), 2)));
        }
    }

    /// <summary>After a change of the graphics level the shadows' new picture was read as black: each figure stood in a dark patch.</summary>
    [WindowFact]
    public void A_picture_with_softer_sizes_can_be_read_before_they_are_made()
    {
        const string corners = "#version 330 core\nlayout(location = 0) in vec2 corner; void main() { gl_Position = vec4(corner, 0, 1); }",
            copy = "#version 330 core\nuniform sampler2D read; out vec4 colour; void main() { colour = texture(read, vec2(.5)); }";
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        // Made after the host, whose window it draws with, and so disposed of before it, as using
        // declarations end in reverse order.
        using var gfx = new GlGfx();
        var (soft, copied) = (gfx.MakeTarget(8, 8, Kept.SoftColour), gfx.MakeTarget(1, 1, Kept.Colour));
        gfx.Begin(soft, 8, 8, 0, 0);
        gfx.Clear(Vector4.One);
        gfx.Begin(copied, 1, 1, 0, 0);
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false, hidesBacks: false);
        gfx.Use(gfx.MakeProgram(corners, copy));
        // The large picture is read straight after it was cleared, with nothing in between that
        // asks for its smaller sizes. OpenGL reads a texture as black when its filter needs sizes
        // that are missing, so white shows that it was complete.
        gfx.Bind("read", 0, soft);
        gfx.Draw(new FullScreen().On(gfx), copies: 0);

        Assert.Equal([255, 255, 255, 255], gfx.Read(1, 1));
    }

    /// <summary>The time of the last part stood for that of all.</summary>
    [WindowFact]
    public void A_measure_that_goes_on_counts_what_came_before()
    {
        const string corners = "#version 330 core\nlayout(location = 0) in vec2 corner; void main() { gl_Position = vec4(corner, 0, 1); }",
            slow = "#version 330 core\nout vec4 colour; void main() { colour = vec4(0); for (int i = 0; i < 300; i++) colour += sin(gl_FragCoord.x * i); }";
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new TestScene()));
        using var gfx = new GlGfx();
        var (picture, program, screen) = (gfx.MakeTarget(1000, 1000, Kept.Colour), gfx.MakeProgram(corners, slow), new FullScreen().On(gfx));
        // The first measure covers a million pixels and then one, the second a single pixel. If
        // the last part replaced the sum, both would be about equal and the factor of 3 would
        // fail.
        Assert.True(Measure(1000, 1) > 3 * Measure(1));

        double Measure(params int[] sizes)
        {
            for (var part = 0; part < sizes.Length; part++)
            {
                // Only the first part starts from nothing; the later ones add to it.
                gfx.StartWatch(goesOn: part > 0);
                gfx.Begin(picture, sizes[part], sizes[part], 0, 0);
                gfx.SetState(Blending.None, testsDepth: false, writesDepth: false, hidesBacks: false);
                gfx.Use(program);
                gfx.Draw(screen, copies: 0);
                gfx.StopWatch();
            }
            // The card works behind the program, so its time can be read for certain only when all
            // that was asked of it is done.
            gfx.Finish();
            return gfx.ReadWatch()!.Value;
        }
    }

    /// <summary>
    /// Puts a box into the scene that is current, so a host must have been made before. The object
    /// is returned for those who want to turn it or leave it out of a camera's view.
    /// </summary>
    private static SceneObject Show(string name, Vector3 place)
    {
        var thing = new SceneObject(name, Scene.Current.Root) { Position = place };
        thing.Add(new ModelView(new Model(Box), new Material()));
        return thing;

        static MeshBuilder Box()
        {
            var mesh = new MeshBuilder();
            mesh.Box(default, new Vector3(.5f));
            return mesh;
        }
    }

    /// <summary>
    /// Notes where the root's children are after each 1000 of 10000 steps. With a window a picture
    /// is drawn after each part too, which is the only difference between the two runs.
    /// </summary>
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

    /// <summary>
    /// Fails in Prepare, before anything of it is drawn, so Draw has nothing to do.
    /// </summary>
    private sealed class Unseeable : Visual
    {
        internal override bool Prepare(Painter painter) => throw new InvalidOperationException("It cannot be seen.");

        internal override void Draw(Painter painter)
        {
        }
    }

    private sealed class Asker(TextField field) : Component
    {
        protected override void Step() => field.AwaitIfFree();
    }

    /// <summary>
    /// Walks without end: each arrival draws a pause, after which Go chooses the next place and
    /// duration. Two of them take numbers from the same Dice, so the order in which they arrive
    /// decides who gets which, and the smallest difference between two runs spreads to both.
    /// </summary>
    private sealed class Wanderer : Component
    {
        protected override void Begin() => Go();

        private void Go() =>
            Owner.MoveTo(new Vector3(Dice.Real(-9, 9), 0, Dice.Below(-9, 9)), Dice.Real(.1f, 1)).Then(() => After(Dice.Real(0, .1f), Go));
    }
}
