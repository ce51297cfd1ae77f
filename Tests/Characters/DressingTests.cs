/*
 * Checks which player each figure on the ground shows, and with what name, number, hat and
 * colours. Small tests ask PlayerLook, FieldingPlaces, ClubKit and UmpirePanel directly. The
 * others enter a quick match, then create a Host with the ground scene, and only then find
 * LoadCharacterAssets in it. They change the match, mostly through the static CONTROLLER, call a
 * method that dresses the figures, such as FollowPlay, and read the outcome with LookOf.
 */
using People;
using People.Paint;

namespace Tests;

public sealed class DressingTests
{
    /// <summary>
    /// The last word is not always the one: of four words the second is expected, VAN, but of three
    /// the last.
    /// </summary>
    [Theory]
    [InlineData("Marrick", "MARRICK")]
    [InlineData("Ada Marrick", "MARRICK")]
    [InlineData("Ada van Marrick", "MARRICK")]
    [InlineData("Ada van der Marrick", "VAN")]
    public void One_word_of_a_name_stands_on_the_shirt(string name, string word) => Assert.Equal(word, PlayerLook.ShirtName(name));

    /// <summary>Bodies are made before the toss. All would be made again as play begins, while the pitch stays empty.</summary>
    [Fact]
    public void Nobody_looks_otherwise_once_the_match_writes_his_name_in_capitals()
    {
        var player = new PlayerInfo { PlayerName = "Ada Marrick" };
        var before = PlayerLook.Of(player, Role.Fielder, new(), isWoman: true);
        player.PlayerName = DisplayName.Of(player.PlayerName).Full;
        Assert.Equal(before, PlayerLook.Of(player, Role.Fielder, new(), isWoman: true));
    }

    [Fact]
    public void The_bowler_fields_last_and_a_new_one_exchanges_places_with_him()
    {
        var side = Enumerable.Range(0, 11).Select(player => new PlayerInfo { isKeeper = player == 6 }).ToArray();
        var places = FieldingPlaces.Of(side, bowler: 9);
        Assert.Equal((6, 9), (places.Keeper, places[10]));
        // A slot holds the player of its own number unless he is busy elsewhere. Player 6 keeps
        // wicket, so 0 fills slot 6; player 9 bowls, so 10 fills slot 9.
        Assert.Equal([1, 2, 3, 4, 5, 0, 7, 8, 10], Enumerable.Range(1, 9).Select(slot => places[slot]));

        // Exchange answers with the slot that changed hands. Player 7 stood in slot 7 and goes to
        // slot 10, where the bowler is, and 9, who bowled before, takes over slot 7.
        Assert.Equal(7, places.Exchange(bowler: 7));
        Assert.Equal((9, 7), (places[7], places[10]));
        // Zero tells that nobody moved: 7 is the bowler already, and 6 keeps wicket and stays
        // there.
        Assert.Equal(0, places.Exchange(bowler: 7));
        Assert.Equal(0, places.Exchange(bowler: 6));
    }

    [Fact]
    public void All_22_players_are_themselves_whichever_side_bats_and_whoever_bowls()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        foreach (var (batting, fielding) in new[] { (0, 1), (1, 0) })
        {
            (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (batting, fielding);
            (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
            dress.loadFieldersAppearance(fielding);
            dress.loadStrikerAppearance(0);
            dress.loadNonStrikerAppearance(1);
            // Ten fielders and the keeper make up the eleven that ShowsAll looks for.
            var field = Enumerable.Range(1, 10).Select(slot => $"Fielders/Fielder{slot}").Append("WicketKeeper").ToArray();
            ShowsAll(fielding, field);

            // The new bowler has to be somebody else than the man in slot 10, or no exchange would
            // be tried: 9 if player 10 stands there, otherwise 10.
            CONTROLLER.CurrentBowlerIndex = dress.getFielderName(10) == Shirt(fielding, 10) ? 9 : 10;
            (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (1, 0);
            // This one call has to pick up both changes, the new bowler and the batsmen who have
            // swapped ends.
            dress.FollowPlay();
            // The same eleven are still wanted after the exchange, with nobody missing and nobody
            // shown twice.
            ShowsAll(fielding, field);
            Assert.Equal(Shirt(fielding, CONTROLLER.CurrentBowlerIndex), dress.LookOf("Fielders/Fielder10").ShirtName);
            Assert.Equal((Shirt(batting, 1), Shirt(batting, 0)), (dress.LookOf("Batsman").ShirtName, dress.LookOf("Runner").ShirtName));
            Assert.NotEqual(dress.LookOf("Batsman").Kit.Shirt, dress.LookOf("WicketKeeper").Kit.Shirt);
        }

        void ShowsAll(int side, string[] figures)
        {
            // Both lists are sorted before they are compared, so it does not matter who stands
            // where. Leading zeros go because the figure's number is printed without them: 07 in
            // the list of players is 7 on the shirt.
            var wanted = CONTROLLER.PlayingTeamList[side].PlayerList.Take(11)
                .Select(player => (PlayerLook.ShirtName(player.PlayerName), player.jerseyno.TrimStart('0')));
            var shown = figures.Select(figure => (dress.LookOf(figure).ShirtName, $"{dress.LookOf(figure).ShirtNumber}"));
            Assert.Equal(wanted.Order(), shown.Order());
        }

        static string Shirt(int side, int player) => PlayerLook.ShirtName(CONTROLLER.PlayingTeamList[side].PlayerList[player].PlayerName);
    }

    /// <summary>Only some fast bowlers did.</summary>
    [Fact]
    public void Nobody_bowls_in_his_hat_and_all_have_it_on_again_in_the_field()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        dress.loadFieldersAppearance(1);
        // Taken before the first bowler is called, this is what everybody must come back to.
        var hats = Hats();
        foreach (var bowler in Enumerable.Range(0, 11).Where(static player => CONTROLLER.PlayingTeamList[1].PlayerList[player].isBowler))
        {
            CONTROLLER.CurrentBowlerIndex = bowler;
            dress.FollowPlay();

            var name = dress.LookOf("Fielders/Fielder10").ShirtName;
            // The whole field is compared for each bowler, not just the one man. When the second
            // bowler comes on, he alone may differ from the first picture, so the one before him
            // must have his hat again.
            Assert.Equal(hats.Select(hat => hat.Key == name ? (name, Headwear.None) : (hat.Key, hat.Value)).Order(), Hats().Select(static hat => (hat.Key, hat.Value)).Order());
        }

        // Keyed by name and not by slot, because bowlers exchange slots as they come on. Two
        // fielders with one shirt name would make ToDictionary throw.
        Dictionary<string, Headwear> Hats() => Enumerable.Range(1, 10).Select(slot => dress.LookOf($"Fielders/Fielder{slot}"))
            .ToDictionary(static look => look.ShirtName, static look => look.Headwear);
    }

    /// <summary>Who comes in for the last one never takes his place on the ground.</summary>
    [Fact]
    public void Whose_wicket_ends_the_match_does_not_stand_among_his_mates_too()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        dress.loadStrikerAppearance(0);
        dress.loadNonStrikerAppearance(1);
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (2, 1);
        // The striker's index is 2 by now, but the figure of the batsman was dressed as player 0
        // and has not been dressed again. The mates must therefore be chosen by who is shown, or
        // player 0 would stand there twice.
        dress.DressMates(Stagings.Mates);

        string[] side = ["Batsman", "Runner", .. Stagings.Mates];
        // As many different names as figures means that nobody appears twice.
        Assert.Equal(side.Length, side.Select(figure => dress.LookOf(figure).ShirtName).Distinct().Count());
    }

    /// <summary>He may keep wicket, bowl, or neither.</summary>
    [Fact]
    public void The_captain_stands_behind_his_sides_cup_with_all_others_round_him()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        var side = CONTROLLER.PlayingTeamList[1].PlayerList;
        foreach (var captain in side)
        {
            // Clears the mark of the captain before him, so that there is just one captain in each
            // round.
            Array.ForEach(side, player => player.isCaptain = player == captain);
            dress.loadFieldersAppearance(1);
            dress.DressForCup();

            Assert.Equal(PlayerLook.ShirtName(captain.PlayerName), dress.LookOf("Fielders/Fielder10").ShirtName);
            // All eleven slots count here, and different names in all of them show that the
            // captain's move to slot 10 has cost nobody his place.
            Assert.Equal(11, Enumerable.Range(1, 11).Select(slot => dress.LookOf($"Fielders/Fielder{slot}").ShirtName).Distinct().Count());
        }
    }

    [Fact]
    public void Umpires_change_ends_with_every_over()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        dress.FollowPlay();
        var (main, side) = (dress.LookOf("MainUmpire"), dress.LookOf("SideUmpire"));
        GroundPlay.Live!.NewOver();
        dress.FollowPlay();
        // Looks were read before the over ended, so the same two must now be found the other way
        // round.
        Assert.Equal((side, main), (dress.LookOf("MainUmpire"), dress.LookOf("SideUmpire")));
    }

    /// <summary>The match begins with them, and a slow machine is not ready with everybody by then.</summary>
    [Fact]
    public void Captains_are_dressed_before_all_others()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        dress.loadCaptainsAppearance();
        // The order counts too: the man in slot 11 comes first, then the one in slot 2.
        Assert.Equal([dress.LookOf("Fielders/Fielder11"), dress.LookOf("Fielders/Fielder2")], LoadCharacterAssets.SidesInOrder().Take(2));
        Assert.All(LoadCharacterAssets.SidesInOrder().Take(2), static captain => Assert.Equal(Headwear.None, captain.Headwear));
    }

    /// <summary>What eyes make of red, green and blue light: most people's, and those of the two kinds to whom red and green are one colour.</summary>
    public static TheoryData<string, float[]> Eyes => new()
    {
        { "most people", [1, 0, 0, 0, 1, 0, 0, 0, 1] },
        { "who lacks green", [.367f, .861f, -.228f, .280f, .673f, .047f, -.012f, .043f, .969f] },
        { "who lacks red", [.152f, 1.053f, -.205f, .115f, .786f, .099f, -.004f, -.048f, 1.052f] },
    };

    [Theory]
    [MemberData(nameof(Eyes))]
    public void Two_clubs_never_meet_in_like_colours(string who, float[] eye)
    {
        for (var one = 0; one < ClubColours.All.Length; one++)
        {
            // The player's own eleven is never the other side.
            for (var other = 0; other < Sides.OwnEleven; other++)
            {
                // The second club is dressed with the first one known, so its shirt may depend on
                // whom it meets.
                var (first, second) = (ClubKit.Of(one).Shirt, ClubKit.Of(other, one).Shirt);
                // Adds up the differences in red, green and blue as this eye sees them. Shirts of
                // 200, 40, 40 and 160, 60, 40 are 60 apart, which would be too little.
                var apart = Seen(first, eye).Zip(Seen(second, eye), static (part, next) => Math.Abs(part - next)).Sum();
                Assert.True(apart > 70, $"To {who}, clubs {one} and {other} play alike in {first} and {second}");
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_umpires_who_differ_from_afar_stand_wherever_clubs_meet_and_the_same_ones_in_both_innings(bool areWomen)
    {
        for (var one = 0; one < ClubColours.All.Length; one++)
        {
            // Both loops run over all clubs, so a club is also paired with itself.
            for (var other = 0; other < ClubColours.All.Length; other++)
            {
                var (main, side) = UmpirePanel.Of(one, other, areWomen);
                Assert.True(Math.Abs(main.Face.Skin.Red - side.Face.Skin.Red) > 20, $"Clubs {one} and {other}: {main.Face.Skin} and {side.Face.Skin}");
                Assert.NotEqual((main.Build, main.Headwear), (side.Build, side.Headwear));
                // With the clubs named in the other order the same two must come, each in the same
                // part, since the sides change over between innings.
                Assert.Equal((main, side), UmpirePanel.Of(other, one, areWomen));
            }
        }
    }

    private static IEnumerable<float> Seen(Colour cloth, float[] eye)
    {
        // Colours are stored on a curve, while light adds up in proportion, so each part is
        // brought to a share of light from 0 to 1 before the eye mixes them.
        float[] light = [.. new[] { cloth.Red, cloth.Green, cloth.Blue }.Select(static part => MathF.Pow(part / 255f, 2.2f))];
        // Each three numbers of the eye make one part of what is seen. Full red, to who lacks
        // green, gives .367, .280 and -.012 of light, which is about 162, 143 and 0 on the scale
        // of 255. Clamp comes before the root, because a negative number has none here and would
        // yield NaN.
        return eye.Chunk(3).Select(parts => 255 * MathF.Pow(Math.Clamp(parts.Zip(light, static (part, sent) => part * sent).Sum(), 0, 1), 1 / 2.2f));
    }
}
