using System.Diagnostics;
using System.Numerics;

namespace Tests;

public sealed class RenderingTests : IDisposable
{
    /// <summary>Milliseconds that a card has for a picture: none comes in time.</summary>
    private const double Period = .001;

    private readonly NullGfx card = new();
    private readonly Renderer renderer;
    private readonly Host host;

    public RenderingTests()
    {
        renderer = new Renderer(card);
        host = new Host("", seed: 1, window: false, ("First", () => new Stage3D()), ("Second", () => new Stage3D()));
        // The first picture of a scene draws more, so that nothing has to be prepared later.
        Draw();
    }

    private static Stage3D Scene3D => (Stage3D)Scene.Current;

    public void Dispose() => host.Dispose();

    /// <summary>Half a step after a move the picture shows half of the way, but nothing in between after a jump.</summary>
    [Theory]
    [InlineData(.5f, 10, .25f, 5)]
    [InlineData(5, 0, 5, 0)]
    [InlineData(.5f, 90, .25f, 90)]
    public void A_picture_shows_the_way_between_two_steps_but_no_jump(float way, float turn, float shown, float shownTurn)
    {
        var stances = new LastStances();
        var thing = new SceneObject();
        stances.Remember(thing);
        host.RunSteps(1);
        thing.Position = new Vector3(way, 0, 0);
        thing.Angles = new Vector3(0, turn, 0);
        stances.Remember(thing);

        var placing = stances.At(.5f);
        Assert.Equal(shown, placing.Translation.X, 3);
        Assert.Equal(shownTurn, float.RadiansToDegrees(MathF.Atan2(placing.M31, placing.M33)), 1);
    }

    /// <summary>Light from behind the camera makes faces flat, and light from before it leaves them dark.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    [InlineData(100)]
    [InlineData(215)]
    public void Of_four_masts_the_first_lights_a_shot_from_the_side(float yaw)
    {
        var camera = new SceneObject { Angles = new Vector3(0, yaw, 0) };
        LightRay[] masts = [Mast(30), Mast(150), Mast(210), Mast(330)];
        new PeoplesLight(Lens.Camera(camera.Placing, 30, 1.8f, .1f, 100), [], Stance.Of(camera)).Arrange(masts);

        Assert.InRange(float.RadiansToDegrees(MathF.Acos(Vector3.Dot(masts[0].Towards, -Way(yaw)))), 25, 90);
        Assert.Equal(4, masts.Distinct().Count());

        static LightRay Mast(float degrees) => new(Way(degrees), Vector3.One, ThrowsShadows: true);

        static Vector3 Way(float degrees) => new(MathF.Sin(float.DegreesToRadians(degrees)), 0, MathF.Cos(float.DegreesToRadians(degrees)));
    }

    [Fact]
    public void The_world_shrinks_by_small_steps_while_pictures_are_late_and_grows_back()
    {
        var pace = new Pace();
        Assert.Equal([1], Draw(12, 300));
        Assert.Equal([1, .95f, .9f, .85f, .8f], Draw(40, 300));
        Assert.Equal([.8f, .85f, .9f, .95f, 1], Draw(6, 900));

        float[] Draw(double milliseconds, int pictures) => [.. Enumerable.Range(0, pictures).Select(_ =>
        {
            pace.Count(milliseconds);
            return MathF.Round(pace.Scale, 3);
        }).Distinct()];
    }

    /// <summary>A card that is not needed runs slowly, so that its own time alone tells nothing.</summary>
    [Theory]
    [InlineData(1920 * 1080, .9, 1, 2, 2)]
    [InlineData(1920 * 1080, 1.3, 2, 1.1f, 1.1f)]
    [InlineData(1920 * 1080, .3, 2, 2, 2)]
    [InlineData(3840 * 2160, .3, 1, 1.4f, 1.45f)]
    public void A_card_draws_as_large_as_it_can_in_time(int pixels, double drawing, double passed, float least, float most)
    {
        var pace = new CardPace();
        for (var picture = 0; picture < 300; picture++)
        {
            pace.Count(Quality.Ultra, drawing, passed, before: .4);
        }
        Assert.InRange(pace.ScaleFor(pixels), least, most);
        Assert.Equal(1, pace.Scale);
    }

    /// <summary>One that needed a little more than a picture's time showed 30 a second. Whose processor is late sees no more of them in a smaller world.</summary>
    [Theory]
    [InlineData(.9, 1, .4, 1)]
    [InlineData(.9, 2, .4, .8f)]
    [InlineData(.9, 2, 1.2, 1)]
    [InlineData(.85, 2, .9, 1)]
    [InlineData(2, 3, 1.2, .8f)]
    [InlineData(.3, 2, .4, 1)]
    public void A_card_that_is_late_below_the_finest_level_draws_a_little_smaller(double drawing, double passed, double before, float scale)
    {
        var pace = new CardPace();
        for (var picture = 0; picture < 300; picture++)
        {
            pace.Count(Quality.High, drawing, passed, before);
        }
        Assert.Equal((scale, 2), (pace.Scale, pace.ScaleFor(1)));

        // Whoever takes a lighter level then has it in its full size: to grow back takes minutes.
        pace.Count(Quality.Medium, .3, 1, .4);
        Assert.Equal(1, pace.Scale);
    }

    /// <summary>
    /// Something else has kept it busy for a moment. Since a card runs no faster than it must, the world stayed small for good; and one
    /// that is too slow for some pictures alone was late each minute.
    /// </summary>
    [Theory]
    [InlineData(.8, 0, 1200, 4, 1)]
    [InlineData(.2, 1.3, 1200, 7, .8f)]
    [InlineData(.2, 1.3, 36_000, 24, 1)]
    public void A_card_tries_a_larger_world_again_but_ever_more_seldom(double usual, double atTimes, int every, int mostTries, float scale)
    {
        var pace = new CardPace();
        var (tries, before) = (0, 1f);
        for (var picture = 0; picture < 60 * 3600; picture++)
        {
            var drawing = picture < 12 ? 1.3 : picture % every < 60 ? Math.Max(usual, atTimes) : usual;
            pace.Count(Quality.High, drawing, drawing > 1 ? 2 : 1, .4);
            (tries, before) = (tries + (pace.Scale > before ? 1 : 0), pace.Scale);
        }
        Assert.InRange(tries, 1, mostTries);
        Assert.Equal(scale, pace.Scale);
    }

    /// <summary>Back from the full screen the world was small for minutes.</summary>
    [Fact]
    public void A_smaller_window_shows_the_world_in_its_full_size_at_once()
    {
        var pace = new CardPace();
        foreach (var quality in (Quality[])[Quality.Ultra, Quality.High])
        {
            for (var picture = 0; picture < 300; picture++)
            {
                pace.Count(quality, 1.3, 2, .4);
            }
        }
        Assert.Equal((.8f, 1.1f), (pace.Scale, pace.ScaleFor(1)));

        App.Size /= 2;
        pace.Count(Quality.High, .3, 1, .4);
        Assert.Equal((1, 2), (pace.Scale, pace.ScaleFor(1)));
    }

    /// <summary>The last of them alone was measured, and a review could show 30 pictures a second to its end. Play has its full size again at once.</summary>
    [Fact]
    public void A_card_is_as_late_as_all_parts_of_a_picture_make_it()
    {
        (App.HasCard, card.TimeOfAPart) = (true, .4 * Period);
        var (whole, other) = (Camera.Current!, new SceneObject("Other").Add(new Camera { Enabled = false }));
        Assert.Equal(1, ScaleAfter(pictures: 60));

        whole.Beside = [other];
        Assert.Equal(.8f, ScaleAfter(pictures: 60));

        whole.Beside = [];
        Assert.Equal(1, ScaleAfter(pictures: 60));

        whole.Inset = new(other, new(0, 0, 100, 100));
        Assert.Equal(.8f, ScaleAfter(pictures: 60));
    }

    /// <summary>The first one on Ultra began at twice the window's size, and was late for up to two seconds until that was found too large again.</summary>
    [Theory]
    [InlineData(false, 120, .8f, .8f)]
    [InlineData(true, 120, 1.1f, 1.1f)]
    [InlineData(true, 12, 1.8f, 1.7f)]
    public void A_review_begins_no_larger_than_play_and_shrinks_from_there(bool isUltra, int pictures, float scale, float then)
    {
        Quality.Current = isUltra ? Quality.Ultra : Quality.High;
        (App.HasCard, card.TimeOfAPart) = (true, Period);
        ScaleAfter(pictures);

        Camera.Current!.Beside = [new SceneObject("Other").Add(new Camera { Enabled = false })];
        Assert.Equal(scale, ScaleAfter(pictures: 1), .001);
        Assert.Equal(then, ScaleAfter(pictures: 6), .001);
    }

    /// <summary>All later reviews were soft until the game was closed; and on a fine display play was for ten minutes, five of them at its smallest.</summary>
    [Theory]
    [InlineData(1920, true, 3000, 2)]
    [InlineData(3840, false, 15_000, 1.42f)]
    public void A_card_that_was_slow_for_a_moment_comes_back_in_time(int width, bool isReview, int pictures, float scale)
    {
        App.Size = new(width, width * 9 / 16);
        var pace = new CardPace(isReview ? new() : null);
        for (var picture = 0; picture < pictures; picture++)
        {
            pace.Count(Quality.Ultra, picture < 120 ? 1.3 : .5, picture < 120 ? 2 : 1, .4);
        }
        Assert.Equal(scale, pace.ScaleFor(App.Size.X * App.Size.Y), .01);
    }

    [Theory]
    [InlineData("NVIDIA GeForce RTX 3060/PCIe/SSE2", true)]
    [InlineData("AMD Radeon RX 6600 (navi23, LLVM 17.0.6, DRM 3.54)", true)]
    [InlineData("Mesa Intel(R) UHD Graphics 620 (KBL GT2)", false)]
    [InlineData("Mesa Intel(R) Iris(R) Plus Graphics (ICL GT2)", false)]
    [InlineData("Intel(R) Iris(R) Xe Graphics", true)]
    [InlineData("llvmpipe (LLVM 17.0.6, 256 bits)", false)]
    [InlineData("ANGLE (Google, Vulkan 1.3.0 (SwiftShader Device (Subzero)), SwiftShader driver)", false)]
    [InlineData(null, false)]
    public void A_driver_tells_by_its_name_whether_it_has_power_to_spare(string? name, bool isStrong) => Assert.Equal(isStrong, GraphicsCard.IsStrong(name));

    [Fact]
    public void Only_what_the_camera_sees_is_drawn()
    {
        Scene3D.Box.Position = new Vector3(0, 0, 20);
        Assert.Single(Draw());

        Scene3D.Box.Position = new Vector3(0, 0, -20);
        Assert.Empty(Draw());

        Scene3D.Box.Position = new Vector3(0, 0, 20);
        Scene3D.Box.On = false;
        Assert.Empty(Draw());
    }

    /// <summary>The box is so large that it could reach into each of these pictures, but it stands outside the clearing.</summary>
    [Theory]
    [InlineData(60, 0, Visual.Surroundings, false)]
    [InlineData(60, 0, 0, true)]
    [InlineData(25, 0, Visual.Surroundings, true)]
    [InlineData(60, -30, Visual.Surroundings, true)]
    public void Surroundings_are_drawn_unless_the_camera_sees_the_clearing_alone(float down, float ahead, int order, bool isDrawn)
    {
        Scene.Current.Clearing = 25;
        (Scene3D.Box.Position, Scene3D.Box.LocalScale) = (new Vector3(0, 0, 50), new Vector3(24));
        Scene3D.Box.Get<ModelView>()!.Order = order;
        (Camera.Current!.Owner.Position, Camera.Current.Owner.Angles) = (new Vector3(0, 10, ahead), new Vector3(down, 0, 0));
        Assert.Equal(isDrawn, Draw().Count > 0);
    }

    /// <summary>Each camera draws what it sees into its own part of the window.</summary>
    [Fact]
    public void Cameras_share_the_window_side_by_side()
    {
        var box = Assert.Single(Draw());
        var behind = new SceneObject("Beside") { Position = new Vector3(0, 0, 18), Angles = new Vector3(0, 180, 0) };
        Camera.Current!.Beside = [behind.Add(new Camera { Enabled = false })];
        Assert.Equal(2, Draw().Count(mesh => mesh == box));

        behind.Angles = default;
        Assert.Equal(1, Draw().Count(mesh => mesh == box));
    }

    /// <summary>The finished picture has no holes: each place is brought to the window once, and smoothed where something stands.</summary>
    [Theory]
    [InlineData(-.01f, .01f, Shown.Play)]
    [InlineData(.02f, .02f, Shown.Play)]
    [InlineData(-.8f, -.8f, Shown.Lawn)]
    [InlineData(.99f, -.51f, Shown.Lawn)]
    [InlineData(-.3f, .75f, Shown.Far)]
    [InlineData(.3f, .99f, null)]
    public void Each_place_of_a_picture_is_finished_once(float x, float y, object? kind)
    {
        var edges = new EdgeMap();
        edges.Fill(Lens.Camera(Matrix4x4.CreateTranslation(0, 2, 0), 60, 16 / 9f, .1f, 100), [], clearing: 30);
        edges.Add(new Vector3(0, 2, 10), .5f);
        Assert.Equal(kind is Shown one ? [one] : [], Enum.GetValues<Shown>().SelectMany(each => Enumerable.Repeat(each, Count(each))));

        int Count(Shown kind) => (edges.Find(kind, -1, -.1f).ToArray().Concat(edges.Find(kind, -.1f, .9f).ToArray()))
            .Chunk(4).Count(field => x > field[0].X && x < field[2].X && y > field[0].Y && y < field[2].Y);
    }

    /// <summary>A face that changes at once while one looks at it twitches.</summary>
    [Fact]
    public void A_face_changes_little_by_little_but_for_a_cut()
    {
        var player = new Grinning();
        var motion = Scene3D.Box.Add(new Motion(new Grins(player)));
        var shape = new FigureShape(new byte[28], new ushort[] { 0, 0, 0 });
        var view = Scene3D.Box.Add(new FigureView(motion) { Model = new FigureModel([default], new Texture(1, 1, new byte[4]), shape) });
        motion.Play("calm");
        Draw();
        Assert.Equal(0, view.Mood?.X);

        player.Mood = Vector4.One;
        motion.Play("glad");
        Draw();
        Draw();
        Assert.InRange(view.Mood!.Value.X, .01f, .5f);

        Camera.Current!.Owner.Position = new Vector3(0, 0, -5);
        Draw();
        Assert.Equal(1, view.Mood?.X);
    }

    /// <summary>Drivers halt play for each program that is new.</summary>
    [Fact]
    public void A_card_that_falls_from_the_finest_level_in_play_needs_no_new_program()
    {
        Quality.Current = Quality.Ultra;
        Scene.Load("Second");
        host.RunSteps(1);
        var motion = Scene3D.Box.Add(new Motion(new Grins(new Grinning())));
        var (shape, texture) = (new FigureShape(new byte[28], new ushort[] { 0, 0, 0 }), new Texture(1, 1, new byte[4]));
        var head = new FigureHead([(shape, shape)], shape, shape, texture, default, texture, texture, default, default, default, default, default, default, 1);
        Scene3D.Box.Add(new FigureView(motion) { Model = new FigureModel([default], texture, shape) { CloseUp = _ => new([shape], head) } });
        Scene3D.Box.Add(new ModelView(Stage3D.MakeCube(), new Material()) { Ground = new(Part("FAR"), Part("NEAR"), Part("STANDING")) });
        Scene3D.Box.Position = new Vector3(0, 0, 3);
        Draw();
        Draw();
        var made = card.Programs;

        Quality.Current = Quality.High;
        Draw();
        Draw();
        Assert.Equal(made, card.Programs);

        static Shader Part(string name) => new("model.vert", "model.frag", part: name);
    }

    /// <summary>Bodies are made beside the picture: whoever was begun just then wore the coarser clothes of the next level for good.</summary>
    [Fact]
    public void Who_is_made_while_another_level_is_rehearsed_has_what_the_chosen_one_asks_for()
    {
        Quality.Current = Quality.Ultra;
        Scene.Load("Second");
        host.RunSteps(1);
        var seen = new List<(Quality Drawn, Quality Made)>();
        Scene3D.Box.Add(new Looker(painter => seen.Add((painter.Quality, Quality.Current))));
        Draw();

        Assert.Contains((Quality.High, Quality.Ultra), seen);
        Assert.All(seen, static each => Assert.Same(Quality.Ultra, each.Made));
    }

    /// <summary>The match went on behind a black picture.</summary>
    [Fact]
    public void What_fails_as_a_scene_is_rehearsed_costs_one_picture_alone()
    {
        Log.Strict = false;
        Scene.Load("Second");
        host.RunSteps(1);
        Scene3D.Box.Add(new Looker(static _ => throw new InvalidOperationException("It has no shape.")) { Enabled = false });
        Draw();
        Assert.False(renderer.IsBusy, "It was drawn.");

        Draw();
        Assert.True(renderer.IsBusy, "It is black.");
    }

    /// <summary>Heads make room for others; to make one again takes longer than ten pictures.</summary>
    [Fact]
    public void Nobodys_shadow_needs_a_head_that_is_gone()
    {
        Quality.Current = Quality.Ultra;
        var (painted, shape) = (0, new FigureShape(new byte[28], new ushort[] { 0, 0, 0 }));
        var texture = new Texture(1, 1, () =>
        {
            painted++;
            return new byte[4];
        });
        var plain = new Texture(1, 1, new byte[4]);
        var head = new FigureHead([(shape, shape)], shape, shape, plain, default, texture, plain, default, default, default, default, default, default, 1);
        var hasHead = true;
        Scene3D.Box.Add(new FigureView(new Motion(new Grins(new Grinning()))) { Model = new FigureModel([default], plain, shape) { CloseUp = _ => hasHead ? new([shape], head) : null } });
        Scene3D.Box.Position = new Vector3(0, 0, 2);
        new SceneObject("Sun") { Angles = new Vector3(50, 0, 0) }.Add(new Light());
        Draw();
        Draw();
        Assert.Equal(1, painted);

        hasHead = false;
        texture.Leave();
        Draw();
        Assert.Equal(1, painted);
    }

    [Fact]
    public void Nothing_of_twenty_scenes_stays_with_the_card()
    {
        Settle();
        var count = card.Count;
        for (var change = 0; change < 20; change++)
        {
            Scene.Load(change % 2 == 0 ? "Second" : "First");
            host.RunSteps(1);
            Draw();
        }
        Settle();
        Assert.Equal(count, card.Count);
    }

    [Fact]
    public void Once_the_card_has_a_texture_nobody_else_keeps_its_texels()
    {
        var (texture, texels) = Paint();
        var made = card.Count;
        _ = texture.On(card);
        Assert.Equal(made + 1, card.Count);
        Settle();
        Assert.False(texels.IsAlive);

        static (Texture Texture, WeakReference Texels) Paint()
        {
            var texels = new byte[4];
            return (new Texture(1, 1, [texels], static () => [new byte[4]]), new WeakReference(texels));
        }
    }

    [Fact]
    public void A_large_texture_comes_piece_by_piece_and_is_there_once_all_of_it_is()
    {
        var (texture, made, filled) = (new Texture(64, 64, new byte[64 * 64 * 4]), card.Count, card.Filled);
        var pictures = 0;
        for (var isThere = false; !isThere; pictures++)
        {
            Assert.False(texture.IsOn(card));
            var room = 5000;
            isThere = texture.Send(card, ref room);
        }
        Assert.Equal(5, pictures);
        Assert.Equal((4096 + 1024 + 256 + 64 + 16 + 4 + 1) * 4, card.Filled - filled);

        texture.Leave();
        var little = 1;
        texture.Send(card, ref little);
        texture.Leave();
        card.Sweep();
        Assert.Equal(made, card.Count);
    }

    /// <summary>All who walk out were painted before, but came to the card in one picture.</summary>
    [Fact]
    public void Bodies_come_to_the_card_one_by_one_before_anybody_wears_them()
    {
        const int size = 512, row = size * 4;
        Draw();
        Texture[] skins = [.. Enumerable.Range(0, 4).Select(static _ => new Texture(size, size, new byte[size * row]))];
        Scene3D.Box.Add(new BodiesToCome(() => skins.Select(static skin => new FigureModel([default], skin))));
        for (var picture = 0; picture < 6; picture++)
        {
            var filled = card.Filled;
            Draw();
            Assert.InRange(card.Filled - filled, 0, (size + 1) * row);
        }
        Assert.All(skins, skin => Assert.True(skin.IsOn(card)));
    }

    private List<int> Draw()
    {
        host.RunSteps(1);
        World.Remember();
        renderer.Draw(1);
        return card.Drawn;
    }

    /// <summary>Size of the world's picture once a card has drawn so many.</summary>
    private float ScaleAfter(int pictures)
    {
        for (var picture = 0; picture < pictures; picture++)
        {
            Draw();
            renderer.CountCardTime(Period, began: Stopwatch.GetTimestamp());
        }
        return Quality.ScaleInUse;
    }

    private void Settle()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        card.Sweep();
    }

    private sealed class Grins(IClipPlayer player) : ClipBook
    {
        public override ClipFacts For(string state) => new(state, 1);

        public override IClipPlayer NewPlayer() => player;
    }

    private sealed class Grinning : IClipPlayer
    {
        public bool Travels { get; set; }

        public int Bones => 1;

        public Vector4? Mood { get; set; }

        public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned) { }

        public Vector3 Advance(float seconds, float pace) => default;

        public int FindBone(string name) => -1;

        public BonePose PoseOf(int bone) => new(default, Quaternion.Identity);
    }

    private sealed class Looker(Action<Painter> look) : Visual
    {
        internal override bool Prepare(Painter painter) => true;

        internal override void Draw(Painter painter) => look(painter);
    }

    private sealed class Stage3D : Scene
    {
        public SceneObject Box { get; private set; } = null!;

        public override void Build()
        {
            Root.Add(new Camera());
            Box = new SceneObject("Box", Root) { Position = new Vector3(0, 0, 9) };
            Box.Add(new ModelView(MakeCube(), new Material { Texture = new Texture(1, 1, new byte[4]) }));
        }

        public static Model MakeCube() => new(() =>
        {
            var mesh = new MeshBuilder();
            mesh.Box(default, Vector3.One);
            return mesh;
        });
    }

    /// <summary>A page drawn 60 times a second for nothing warms a small machine; one drawn too seldom stutters.</summary>
    [Theory]
    [InlineData(0, true, 3, 6, 7)]
    [InlineData(1, true, 3, 7, 12)]
    [InlineData(15, true, 3, 60, 60)]
    [InlineData(15, true, 121, 10, 20)]
    [InlineData(120, true, 121, 60, 60)]
    [InlineData(15, false, 3, 10, 20)]
    [InlineData(120, false, 3, 60, 60)]
    public void A_page_is_drawn_as_often_as_it_is_seen_to_change(int changePerStep, bool hasFocus, int secondsAlone, int least, int most)
    {
        Clock.Reset();
        App.HasFocus = hasFocus;
        var (lull, picture, counted) = (new Lull(), new byte[400], 0);
        DrawFor(60 * secondsAlone);
        counted = 0;
        Assert.InRange(DrawFor(60), least, most);
        Assert.InRange(counted, 1, 20);
        lull.End();
        Clock.Advance();
        Assert.True(lull.IsOver, "Who moves the mouse sees it at once.");
        App.HasFocus = true;

        int DrawFor(int steps)
        {
            var drawn = 0;
            for (var step = 0; step < steps; step++)
            {
                Clock.Advance();
                picture[7] = (byte)(Clock.Steps * changePerStep % 240);
                if (lull.IsOver)
                {
                    drawn++;
                    if (lull.MayBegin)
                    {
                        lull.Count(picture);
                        counted++;
                    }
                }
            }
            return drawn;
        }
    }
}
