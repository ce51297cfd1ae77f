/*
 * Checks what surrounds the pitch: light, stands, boards, crowd, wickets and the choice of
 * graphics level. Most tests call Play, which starts a match with the given settings, then change
 * the state of the game, let time pass and read materials or scene objects. Others need no match
 * and examine plans, pictures or pure functions directly. The match sits in a field that Dispose
 * clears up, while the helpers look their objects up in the current scene at each use, so they
 * work only once a scene is there.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class StadiumTests : IDisposable
{
    /// <summary>
    /// Stays null in tests that never call Play. xUnit makes a new instance for each case, so no
    /// match is shared between them.
    /// </summary>
    private HeadlessMatch? match;

    private static AssetBundleDownloader Dresser => Scene.Current.Find("AssetBundleDownloader")!.Get<AssetBundleDownloader>()!;

    private static StadiumAsset Stadium => Scene.Current.Find("Stadium")!.Get<StadiumAsset>()!;

    public void Dispose() => match?.Dispose();

    [Theory]
    [InlineData("sunny", 2, 0, 0, true)]
    [InlineData("overcast", 2, 1, -.612f, true)]
    [InlineData("cloudy", 2, 2, -.306f, true)]
    [InlineData("night", 20, 2, 0, false)]
    [InlineData("night", 50, 2, -.612f, false)]
    public void The_weather_chooses_light_sky_and_half_of_the_stadium(string weather, int overs, int rig, float sky, bool isDay)
    {
        Play(() => (CONTROLLER.weatherCondition, CONTROLLER.Overs[CONTROLLER.oversSelectedIndex]) = (weather, overs));

        // Lists the numbers of the rigs that are on, so the two others must be off as well.
        Assert.Equal([rig], Enumerable.Range(0, 3).Where(number => Dresser.groundLights[number].On));
        Assert.Equal(sky, Dresser.SkyMaterial.Offset.Y);
        Assert.Equal((isDay, !isDay), (Stadium.DayStadium is not null, Stadium.NightStadium is not null));
    }

    /// <summary>Also when the level was chosen in a match of the other kind.</summary>
    [Theory]
    [InlineData("night", 2, false)]
    [InlineData("sunny", 2, true)]
    [InlineData("night", 3, true)]
    public void Figures_throw_shadows_on_each_other_by_day_and_with_a_graphics_card_at_night(string weather, int level, bool hasShadows)
    {
        // Starts from the opposite of what is expected, so that the case passes only if the match
        // itself sets the shadows.
        Quality.Current = Quality.High with { ShadowSize = hasShadows ? 0 : 1 };
        Play(() => (CONTROLLER.weatherCondition, CONTROLLER.graphicsSetting, CONTROLLER.existingGraphicsSetting) = (weather, level, level));
        match!.Step();

        Assert.Equal(hasShadows, Quality.Current.ShadowSize > 0);
    }

    /// <summary>The ladder of super overs stores a ground that does not exist: the first one takes its place, on its own turf.</summary>
    [Theory]
    [InlineData("6", "6", 145 / 150f)]
    [InlineData("8", "0", 1)]
    [InlineData("32", "0", 1)]
    public void An_unknown_ground_is_the_first_one(string chosen, string played, float tint)
    {
        Play(() => CONTROLLER.selectedGround = chosen);

        Assert.Equal(played, CONTROLLER.selectedGround);
        // Ground 6 keeps its own tint of 145 / 150, about .967, while the replaced ones must show
        // the plain 1 of the first ground.
        Assert.Equal(tint, Dresser.OutfieldMaterial.Tint.X, 3);
    }

    [Theory]
    [InlineData(5, true, 0)]
    [InlineData(6, true, 180)]
    [InlineData(11, true, 180)]
    [InlineData(13, true, 0)]
    [InlineData(13, false, 90)]
    public void The_stands_turn_when_the_ends_change(int balls, bool boards, float yaw)
    {
        Play();
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = balls;
        // No step runs before the check, so the turn must be there at once. With boards the overs
        // decide: 5 balls are over 0 and give 0 degrees, 6 and 11 are over 1 and give 180, 13 are
        // over 2 and give 0 again. Without boards it is 90.
        Dresser.blackBoardOnOff(boards);

        Assert.Equal(yaw, Dresser.groundAsset!.LocalAngles.Y, 2);
        Assert.Equal(boards, Scene.Current.Find("OutField/Fence_Adboard/BlackBoard")!.Get<Visual>()!.Enabled);
    }

    /// <summary>Replays and pauses hide what stands round the field; each part is found by its path.</summary>
    [Fact]
    public void All_that_stands_round_the_field_can_be_hidden_and_shown()
    {
        Play();
        // The list is fixed here, so that the counts before, during and after cover the same
        // objects.
        var parts = Scene.Current.Root.Children.SelectMany(Below).Where(part => part.Get<Visual>() is not null).ToList();
        var before = parts.Count(part => part.Visible);
        match!.Ground.Dressing.ShowStadiumExtras(false);
        // At least twelve parts must go, yet at least one must stay, or hiding everything would
        // pass.
        Assert.InRange(parts.Count(part => part.Visible), 1, before - 12);

        match.Ground.Dressing.ShowStadiumExtras(true);
        Assert.Equal(before, parts.Count(part => part.Visible));

        // Gives the object itself and then, by recursion, all below it.
        static IEnumerable<SceneObject> Below(SceneObject top) => [top, .. top.Children.SelectMany(Below)];
    }

    [Fact]
    public void A_board_shows_the_picture_that_was_saved_for_it()
    {
        Play();
        var board = new Material();
        Stadium.SetDefaultLogo("boundaryads", board);
        var shipped = board.Texture;
        // The odd size of 6 by 3 serves as the mark by which the saved picture is recognised.
        using var picture = SKImage.Create(new SKImageInfo(6, 3));
        ImageSaver.SaveTextureForBanner(picture, "boundaryads", "PNG");
        Stadium.SetDefaultLogo("boundaryads", board);
        Assert.NotNull(shipped);
        Assert.Equal((6, 3), (board.Texture!.Width, board.Texture.Height));

        // No picture was saved under this name in the test, and the material must keep the one it
        // has.
        Stadium.SetDefaultLogo("another", board);
        Assert.Equal(6, board.Texture.Width);
    }

    [Theory]
    [InlineData("night", true, 7)]
    [InlineData("night", false, 7)]
    [InlineData("sunny", true, 0)]
    public void A_broken_wicket_flashes_at_night(string weather, bool strikersEnd, int times)
    {
        Play(() => CONTROLLER.weatherCondition = weather);
        var ground = match!.Ground;
        var (broken, whole) = strikersEnd ? (ground.stump1, ground.stump2) : (ground.stump2, ground.stump1);
        ground.Appeals.StumpAnimation(broken, 0);

        var (count, wasOn, start) = (0, false, Clock.Now);
        match.PlayUntil(() => Clock.Now > start + 5, eachStep: () =>
        {
            var isOn = IsLit(broken);
            // Counts only the change from off to on: off, on, on, off, on makes 2, however many
            // steps a flash lasts.
            count += isOn && !wasOn ? 1 : 0;
            wasOn = isOn;
            Assert.False(IsLit(whole));
        });

        // The last value must be off too, so the flashing has ended within the five seconds.
        Assert.Equal((times, false), (count, wasOn));
    }

    /// <summary>It is shown from two sides, and in the second picture the bails shone while the ball was still on its way.</summary>
    [Fact]
    public void A_replay_lights_a_wicket_only_once_it_is_broken()
    {
        Play(static () => (CONTROLLER.weatherCondition, CONTROLLER.ActionReplayToggle) = ("night", 1));
        var (ground, views) = (match!.Ground, new HashSet<ReplayView>());
        match.Bowl(new Vector3(0, 0, 7.5f));
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            // Together with the bat switched off this clears the way to the stumps. It is written
            // again at every step, so that nothing the play sets in between can bring him back.
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
        });
        ground.Playback.ShowReplay();
        match.PlayUntil(() => ground.replayModeValue);
        match.PlayUntil(() => ground.Wipe.transitionStart, eachStep: () =>
        {
            if (IsLit(ground.stump1))
            {
                views.Add(ground.Playback.Director.View);
                // Compares times on the tape: a light seen before the moment the bails went is too
                // early, and the message says by how much.
                Assert.True(ground.Tape.Now >= ground.Tape.Bails, $"{ground.Playback.Director.View} shines {ground.Tape.Bails - ground.Tape.Now:0.00} s too soon.");
            }
        });

        // Both views must have shown the light; otherwise a replay that stayed dark would pass the
        // check inside the loop.
        Assert.Equal([ReplayView.Delivery, ReplayView.Stroke], views);
    }

    [Fact]
    public void A_middle_stump_flies_and_stands_again_for_the_next_ball()
    {
        Play();
        var ground = match!.Ground;
        // A function and not a value, because the position has to be read afresh at each step.
        Vector3 Stump() => Scene.Current.Find("Stump1/MiddleStump")!.Position;
        ground.Appeals.StumpAnimation(ground.stump1, 0);
        // The stump rests at a Z of 10, so this waits until it has flown more than 2 away from
        // there.
        match.PlayUntil(() => Stump().Z > 12);
        Assert.InRange(Stump().Y, 0, 2);

        ground.ResetAll();
        match.PlayUntil(() => true);
        // The short limit of .1 s demands that the stump is back almost at once after the reset
        // and does not drift home.
        match.PlayUntil(() => Vector3.Distance(Stump(), new Vector3(0, .36f, 10)) < .01f, withinSeconds: .1f);
    }

    /// <summary>
    /// Some rows differ in one input alone: the first two in the card (3 or 2), 2048 at widths 1080
    /// and 850 in the width (1 or 0), and 2048 and 1024 at 1080 in the memory (1 or 0).
    /// </summary>
    [Theory]
    [InlineData(16384, 1080, true, 3)]
    [InlineData(16384, 1080, false, 2)]
    [InlineData(4096, 1080, true, 2)]
    [InlineData(3072, 640, false, 2)]
    [InlineData(2048, 1080, false, 1)]
    [InlineData(2048, 850, false, 0)]
    [InlineData(1024, 1080, false, 0)]
    public void A_machine_gets_the_graphics_that_it_can_draw(int memory, int width, bool hasCard, int level) =>
        Assert.Equal(level, GraphicsController.LevelOf(memory, width, hasCard));

    /// <summary>
    /// Of 60 pictures due, 44 bring level 3 down to 2 and 46 keep it. Even 7 cost a single level, 0
    /// is the floor, and a count of 0 changes nothing. A level that the player chose stays. Where
    /// just 24 are due, 24 are enough.
    /// </summary>
    [Theory]
    [InlineData(3, 44, false, 2)]
    [InlineData(3, 46, false, 3)]
    [InlineData(3, 24, true, 3)]
    [InlineData(2, 26, false, 2)]
    [InlineData(2, 7, false, 1)]
    [InlineData(0, 7, false, 0)]
    [InlineData(2, 60, false, 2)]
    [InlineData(2, 0, false, 2)]
    [InlineData(2, 7, true, 2)]
    [InlineData(2, 24, false, 2, 24)]
    [InlineData(3, 24, false, 3, 24)]
    public void A_machine_that_cannot_keep_up_draws_less_unless_the_player_has_chosen(int level, int pictures, bool isChosen, int next, int due = 60) =>
        Assert.Equal(next, GraphicsController.LevelAfter(level, pictures, isChosen, due));

    /// <summary>It may have been busy with other things when it was too slow.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0, 2, 0)]
    [InlineData(2, 2, 2)]
    public void Each_match_tries_one_level_more_unless_the_player_has_chosen(int level, int shown, int next)
    {
        // Equal values count as a level the player left alone, so 0 and 0 rises to 1. With 0
        // against 2 he has chosen, and 0 stays. From 2 it climbs no further.
        Play(() => (CONTROLLER.graphicsSetting, CONTROLLER.deviceSpecificGraphicSetting) = (level, shown));
        match!.PlayUntil(() => Clock.Now > .1f);
        Assert.Equal(next, CONTROLLER.graphicsSetting);
    }

    [Fact]
    public void The_crowd_shows_its_eight_moments_in_turn_but_not_at_low_graphics()
    {
        Play(() => CONTROLLER.graphicsSetting = 1);
        var crowd = Scene.Current.Find("Crowd")!.Get<CrowdManager>()!.crowdMaterials[3];
        var (moments, start) = (new List<float>(), Clock.Now);
        match!.PlayUntil(() => Clock.Now > start + 1.5f, eachStep: () =>
        {
            // Notes a value only when it changes, so each moment appears once however many steps
            // it is shown. The moments are eighths, which a float holds exactly, so comparing them
            // directly works.
            if (moments.Count == 0 || moments[^1] != crowd.Offset.Y)
            {
                moments.Add(crowd.Offset.Y);
            }
        });
        // Recording may begin anywhere in the round, so the comparison starts at the first .875.
        // Nine values then cover the eight moments and the return to the first.
        var first = moments.IndexOf(.875f);
        Assert.Equal([.875f, .75f, .625f, .5f, .375f, .25f, .125f, 0, .875f], moments.Skip(first).Take(9));

        // A slow machine changes the level at any moment, also while all are up.
        var spectators = Scene.Current.Find("Crowd")!.Get<CrowdManager>()!;
        start = Clock.Now;
        // The ball is put back beyond the rope at each step, which keeps the cause of the
        // excitement there while it builds up.
        match.PlayUntil(() => Clock.Now > start + .6f, eachStep: () => match.Ground.ballTransform.Position = new Vector3(Boundary.Rope + 2, 0, 0));
        Assert.InRange(crowd.Values["uMood"].Y, .9f, 1);
        CONTROLLER.graphicsSetting = 0;
        // Taken right after the change of level: from here the picture must stand still at every
        // step, while the mood in the material is back at its default.
        var still = crowd.Offset;
        start = Clock.Now;
        match.PlayUntil(() => Clock.Now > start + .5f, eachStep: () => Assert.Equal(still, crowd.Offset));
        Assert.Equal(default, crowd.Values["uMood"]);
        Assert.InRange(spectators.Excitement, 0, .95f);
    }

    /// <summary>They see it before the umpire signals; those opposite hear of it last.</summary>
    [Fact]
    public void Joy_runs_round_the_stands_from_where_the_ball_crossed_the_rope()
    {
        Play(() => CONTROLLER.graphicsSetting = 1);
        var crowd = Scene.Current.Find("Crowd")!.Get<CrowdManager>()!;
        var (start, reached) = (Clock.Now, new List<float>());
        match!.PlayUntil(() => Clock.Now > start + .2f);
        match.PlayUntil(() => Clock.Now > start + 3, eachStep: () =>
        {
            // Holding the ball at this one spot fixes the place from which the joy spreads.
            match.Ground.ballTransform.Position = new Vector3(Boundary.Rope + 2, 0, 0);
            reached.Add(crowd.crowdMaterials[0].Values["uSpread"].Z);
        });

        Assert.Equal(1, crowd.Excitement);
        Assert.Equal(1, crowd.crowdMaterials[0].Values["uSpread"].X, .01f);
        var beaten = ClubColours.Of(CONTROLLER.BowlingTeamIndex).Main;
        // Divided by 255 the colour of the bowling side, against whom the boundary counts, lies
        // between 0 and 1 with an alpha of 1.
        Assert.Equal(new Vector4(beaten.Red, beaten.Green, beaten.Blue, 255) / 255, crowd.crowdMaterials[0].Values["uBeaten"]);
        Assert.InRange(reached.Max(), .6f, 1);
        // The maximum alone would not tell whether the wave has passed, so the last sample must
        // also have dropped to about -1.
        Assert.InRange(reached[^1], -1.3f, -.9f);
    }

    [Theory]
    [InlineData(4, .3f, .6f)]
    [InlineData(6, 1, 1)]
    public void Nearly_all_jump_up_for_a_six_but_not_for_a_four(int runs, float least, float most)
    {
        Play(() => CONTROLLER.graphicsSetting = 1);
        var start = Clock.Now;
        // All three values are set anew at each step, as the crowd is judged only after two
        // seconds. A four must then leave it between .3 and .6, a six at exactly 1.
        match!.PlayUntil(() => Clock.Now > start + 2, eachStep: () =>
            (match.Ground.ballTransform.Position, match.Ground.ballOnboundaryLine, match.Ground.BallInPlay.canBe4or6) =
                (new Vector3(Boundary.Rope + 2, 0, 0), true, runs));

        Assert.InRange(Scene.Current.Find("Crowd")!.Get<CrowdManager>()!.Excitement, least, most);
    }

    [Theory]
    [InlineData(SpriteList.WideSprite, false, false)]
    [InlineData(SpriteList.NotOutSprite, false, false)]
    [InlineData(SpriteList.SixSprite, true, true)]
    public void Nobody_jumps_up_for_a_word_about_anything_but_a_boundary(string word, bool isBoundary, bool isCheered)
    {
        Play(() => CONTROLLER.graphicsSetting = 1);
        match!.Ground.ballOnboundaryLine = isBoundary;
        AnimationManager.ChangeAndPlayAnimation(word);
        var (start, joy) = (Clock.Now, 0f);
        // Keeps the highest value, so a short burst that has died down before the second is over
        // still counts.
        match.PlayUntil(() => Clock.Now > start + 1, eachStep: () => joy = MathF.Max(joy, Scene.Current.Find("Crowd")!.Get<CrowdManager>()!.Excitement));

        Assert.Equal(isCheered, joy > 0);
    }

    [Fact]
    public void The_big_screen_shows_the_score_until_somebody_hangs_another_picture_there()
    {
        Play();
        match!.Step();
        var before = Stadium.boundary_mat.Texture;
        Sides.BattingClub.currentMatchScores += 4;
        match.Step();
        // Compares the objects and not their pixels: a new score has to bring a new texture.
        Assert.NotSame(before, Stadium.boundary_mat.Texture);

        var other = Stadium.boundary_mat.Texture = new Texture(1, 1, new byte[4]);
        Sides.BattingClub.currentMatchScores += 4;
        match.Step();
        // The score has changed again, yet the picture hung up by someone else must remain the
        // very same object.
        Assert.Same(other, Stadium.boundary_mat.Texture);
    }

    /// <summary>Who is missing in one of them would vanish from his seat as he rises.</summary>
    [Theory]
    [InlineData(CrowdPictures.Stands)]
    [InlineData(CrowdPictures.Lawn)]
    public void Every_spectator_has_a_picture_in_each_pose(int strip)
    {
        using var map = SKBitmap.FromImage(Assets.Read<SKImage>($"Crowd/{strip}")!);
        Assert.Equal((CrowdPictures.Pairs * CrowdPictures.CellWidth, CrowdPictures.Poses * CrowdPictures.CellHeight), (map.Width, map.Height));
        // A cell holds two people side by side, so one person takes half its width.
        const int people = CrowdPictures.Pairs * 2, wide = CrowdPictures.CellWidth / 2, high = CrowdPictures.CellHeight;
        // For each person in each pose this is the share of pixels that are more than half opaque.
        // The index i runs row by row: i % wide is the column and i / wide the row, so i = wide is
        // the first pixel of the second row.
        var seen = from pose in Enumerable.Range(0, CrowdPictures.Poses)
                   from person in Enumerable.Range(0, people)
                   select Enumerable.Range(0, wide * high)
                       .Count(i => map.GetPixel(person * wide + i % wide, pose * high + i / wide).Alpha > 127) / (float)(wide * high);
        // The lower limit catches a missing figure, the upper one a patch that is filled like a
        // block.
        Assert.All(seen, static share => Assert.InRange(share, .12f, .75f));
    }

    /// <summary>They sit there before the toss has told who bats, and the menu has shown the same ground with others.</summary>
    [Fact]
    public void Spectators_wear_the_colours_of_the_clubs_that_will_play()
    {
        (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (5, 3);
        var path = StadiumParts.Path(StadiumPlans.All[5], day: true, "Flags", 2);
        // Asks forty blocks for their main colour; two distinct ones must remain, one for each
        // club.
        var worn = Enumerable.Range(0, 40).Select(block => StadiumParts.ColoursAt(path).Side(block, 0).Main).Distinct().ToList();

        Assert.Equal(2, worn.Count);
        Assert.Contains(worn, static red => red.X > 2 * red.Y && red.X > 2 * red.Z);
        Assert.Contains(worn, static blue => blue.Z > 1.5f * blue.X);
        CONTROLLER.opponentTeamIndex = 1;
        // Another opponent must lead to another path, or a picture made for the old pair could be
        // taken for the new one.
        Assert.NotEqual(path, StadiumParts.Path(StadiumPlans.All[5], day: true, "Flags", 2));
    }

    /// <summary>Seen from the middle, where nearly every camera looks out from.</summary>
    [Fact]
    public void No_roof_hides_a_part_of_the_big_screen()
    {
        const float eyes = 1.7f, belowItsMiddle = 6.7f;
        Assert.All(StadiumPlans.All, static plan =>
        {
            var place = plan.ScreenPlace.Middle;
            // Rise per unit of distance of the line from the eyes in the middle to a point 6.7
            // below the middle of the screen. With that middle 16.4 high and 80 away it is (16.4 -
            // 6.7 - 1.7) / 80 = .1.
            var slope = (place.Y - belowItsMiddle - eyes) / new Vector2(place.X, place.Z).Length();
            // Finds the stand in whose range the screen lies; where there is none, or it has no
            // roof, nothing can hide the screen and the plan passes.
            if (Array.Find(plan.Stands, stand => stand.From <= plan.Screen && plan.Screen <= stand.To)?.Shape.Roof is { } roof)
            {
                // At the front edge of the roof the line of sight is at eyes plus slope times
                // distance, and the roof must stay below. With a slope of .1 and a distance of 70
                // that is 8.7. The back edge is checked likewise.
                Assert.InRange(roof.Height + roof.Rise, 0, eyes + slope * (Lot.Front + roof.Depth));
                Assert.InRange(roof.BackHeight + roof.Rise, 0, eyes + slope * (Lot.Front + roof.BackDepth));
            }
        });
    }

    /// <summary>Now one of them would hide the other, now the other one: from afar they flicker.</summary>
    [Fact]
    public void What_faces_the_field_on_a_stand_lies_in_no_plane_with_something_else()
    {
        const float gap = .015f, smallest = .03f;
        var stands = StadiumPlans.All.SelectMany(static plan => plan.Stands.Select((stand, number) => (Plan: plan, Number: number, stand.Shape)));
        // Stands of equal shape are built once, which spares the costly comparison of every piece
        // with every other.
        Assert.All(stands.DistinctBy(static each => each.Shape), static each =>
        {
            var stand = new StandBuilder(each.Plan, each.Number);
            // Gathers the triangles of the stand and the lamps, drops tiny ones (the cross product
            // is twice the area, so below .015), and adds middle and normal. What remains faces
            // the field: its normal points against the direction from the centre to the piece.
            var pieces = new[] { stand.Walls(), stand.Rooms(), stand.Ribbons(), Floodlights.Lamps(each.Plan) }.SelectMany(static mesh => mesh.Triangles)
                .Where(static piece => Vector3.Cross(piece.C - piece.A, piece.B - piece.A).Length() > smallest)
                .Select(static piece => (piece.A, piece.B, piece.C, Middle: (piece.A + piece.B + piece.C) / 3,
                    Facing: Vector3.Normalize(Vector3.Cross(piece.C - piece.A, piece.B - piece.A))))
                .Where(static piece => Vector3.Dot(piece.Facing, Vector3.Normalize(piece.Middle with { Y = 0 })) < -.7f).ToList();
            foreach (var (a, b, c, _, facing) in pieces)
            {
                // A clash is another piece whose middle lies within .015 of this plane and inside
                // this triangle, and which faces the same way. The test on the first corner keeps
                // a piece from clashing with itself.
                Assert.DoesNotContain(pieces, other =>
                    MathF.Abs(Vector3.Dot(other.Middle - a, facing)) < gap && Vector3.Dot(other.Facing, facing) > .999f && other.A != a
                    && IsWithin(a, b, other.Middle) && IsWithin(b, c, other.Middle) && IsWithin(c, a, other.Middle));

                // True on the inner side of one edge, as for c seen from the edge a to b; being so
                // for all three edges means inside the triangle.
                bool IsWithin(Vector3 from, Vector3 to, Vector3 place) => Vector3.Dot(Vector3.Cross(place - from, to - from), facing) > 0;
            }
        });
    }

    /// <summary>A picture can come before the first step.</summary>
    [Fact]
    public void Spectators_can_be_drawn_as_soon_as_a_ground_is_there()
    {
        QuickMatch.Enter();
        // Only the host is made and no step is run, so the textures must come with the scene
        // itself.
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        Assert.All(Scene.Current.Find("Stadium/Crowd")!.Get<CrowdManager>()!.crowdMaterials, static material => Assert.NotNull(material.Texture));
    }

    /// <summary>
    /// The lights hang two levels below the wicket, under its pieces; one that is on is enough.
    /// </summary>
    private static bool IsLit(SceneObject stumps) => stumps.Children.SelectMany(static piece => piece.Children).Any(static light => light.On);

    /// <summary>
    /// Call it once in a test and before anything that reads the scene: Dispose ends only the match
    /// held last.
    /// </summary>
    private void Play(Action? choose = null) => match = new HeadlessMatch(choose: choose);

    /// <summary>After a match one looks at the winners' people: a stand full of the other side had cheered under their name.</summary>
    [Fact]
    public void In_every_ground_the_people_of_either_side_fill_a_picture()
    {
        foreach (var plan in StadiumPlans.All)
        {
            foreach (var isHome in new[] { true, false })
            {
                var towards = float.DegreesToRadians(Supporters.DegreesOf(plan, isHome));
                // Turns the angle into a place: 0 degrees points along Z and 90 along X, and the
                // spot lies 5 behind the front of the stands.
                var place = new Vector3(MathF.Sin(towards), 0, MathF.Cos(towards)) * (Lot.Front + 5);
                var stand = Array.FindIndex(plan.Stands, stand => new Lot(stand).Depth(place) is not null);
                // A lead above .5 is asked of the block at that very place, for the home side and
                // the visitors in turn.
                Assert.True(
                    CrowdColours.Lead(new StandBuilder(plan, stand).BlockOf(place), isHome) > .5f,
                    $"{plan.Name}, {(isHome ? "home" : "away")}: {Supporters.DegreesOf(plan, isHome)} degrees.");
            }
        }
    }
}
