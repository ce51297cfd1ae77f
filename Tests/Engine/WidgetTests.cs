/*
 * Drives controls through a whole host with pretended mouse, wheel and keys, and checks what they
 * report. A test puts its widgets on a TestPage, sends input through TestPage or straight through
 * Devices, and lets the host run steps in which that input is read. Buttons and choices add words
 * to the shared list `heard`, so its content and order tell which control answered. TestPage
 * counts places from the upper left corner, while Devices.Move counts the height from the lower
 * edge of a page 720 high. The last two tests need no host, as they only ask Letters to wrap or
 * cut a text.
 */
namespace Tests;

public sealed class WidgetTests
{
    /// <summary>
    /// xUnit makes a new WidgetTests for each test and each InlineData row, so the list starts
    /// empty and nothing heard in one test reaches another.
    /// </summary>
    private readonly List<string> heard = [];

    [Fact]
    public void A_press_runs_the_listeners_in_order_and_names_the_button()
    {
        var button = new Button("PLAY", () => heard.Add("first")).Named("PlayButton", "Card").Size(200, 50);
        button.Pressed += () => heard.Add("second");
        using var host = TestPage.Show(button.At(0, 0));

        TestPage.Click(host, 100, 25);
        Assert.Equal(["first", "second"], heard);
        // LastPressed belongs to the type and not to this button, so it is read straight after the
        // click, before another press could replace it.
        Assert.Equal(("PlayButton", "Card"), (Widget.LastPressed!.Name, Widget.LastPressed.Tag));

        // Pressed at the same point as the click, for 720 - 25 lies 25 below the top, but let go
        // at x 600, far outside the 200 wide button. Neither that nor the click on the unusable
        // button may count, so two entries remain.
        Devices.Move(100, 720 - 25);
        Devices.Press();
        host.RunSteps(1);
        Devices.Move(600, 300);
        Devices.Release();
        host.RunSteps(1);
        button.Usable = false;
        TestPage.Click(host, 100, 25);
        Assert.Equal(2, heard.Count);
    }

    /// <summary>A page at rest is drawn six times a second. The knob of a switch leapt over most of its way there.</summary>
    [Fact]
    public void A_control_begins_to_move_where_it_was_seen_last()
    {
        // The first call to Toward places the knob at 0, and then nobody asks for nine steps, as
        // on a page at rest.
        using var host = TestPage.Show();
        var knob = new Glide();
        knob.Toward(0, .14f);
        host.RunSteps(9);
        // With 60 steps a second, one step is .0167 s, and .0167 / .14 is about .12 of the way.
        // Had the nine unseen steps counted too, .167 s would have passed, more than the whole
        // .14, and the knob would already be at 1.
        Assert.InRange(knob.Toward(1, .14f), .1f, .2f);
    }

    [Fact]
    public void A_touch_stops_at_the_frontmost_surface_that_blocks_it()
    {
        // The cover is handed over after the button, so it lies in front of it. While it does not
        // block, the first click goes through to the button; once Blocks is set, the same click
        // ends at the cover and `heard` stays at one entry.
        var cover = new Plate(Skin.Card, 0).Size(300, 300).At(0, 0);
        using var host = TestPage.Show(new Button("BEHIND", () => heard.Add("behind")).Size(200, 50).At(0, 0), cover);
        TestPage.Click(host, 100, 25);
        cover.Blocks = true;
        TestPage.Click(host, 100, 25);
        Assert.Equal(["behind"], heard);
    }

    [Fact]
    public void The_second_half_of_a_double_click_chooses_nothing_that_has_just_come()
    {
        // NEXT and OPEN share one place, and NEXT is off until OPEN is pressed. So the second half
        // of a double click on OPEN falls on a button that was not there for the first half.
        var next = new Button("NEXT", () => heard.Add("next")).Size(200, 50).At(0, 0);
        var more = new Button("MORE", () => heard.Add("more")).Size(200, 50).At(0, 1);
        var open = new Button("OPEN", () => next.On = true).Size(200, 50).At(0, 0);
        next.On = false;
        using var host = TestPage.Show(open, next, more);

        // MORE was there all along, so both of these quick clicks count. Only what has just
        // appeared is protected, not every second click.
        TestPage.Click(host, 100, 700);
        TestPage.Click(host, 100, 700);
        TestPage.Click(host, 100, 25);
        // Four pixels aside and two down, as a hand shifts within a double click. The press is
        // dropped altogether: there is no touch at all, so the release has nothing to finish
        // either.
        TestPage.Hold(host, 104, 27);
        Assert.Null(Input.Touch);
        TestPage.Release(host);
        Assert.Equal(["more", "more"], heard);
        // Half a second later a click at the same place is a new one, and NEXT answers it.
        host.RunSteps(30);
        TestPage.Click(host, 100, 25);
        Assert.Equal(["more", "more", "next"], heard);
    }

    /// <summary>Such as the call for a run, for which a hasty player presses before the bat has met the ball.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Only_an_instant_control_counts_the_click_after_one_that_came_too_soon(bool isInstant, int presses)
    {
        // The button is off for the first click, which therefore hits nothing but is remembered as
        // the first half of a double click. The second comes just after the button has appeared:
        // an ordinary control drops it, one with IsInstant takes it.
        var call = new Button("RUN", () => heard.Add("run")) { IsInstant = isInstant, On = false }.Size(200, 50).At(0, 0);
        using var host = TestPage.Show(call);
        TestPage.Click(host, 100, 25);
        call.On = true;
        TestPage.Click(host, 100, 25);
        Assert.Equal(presses, heard.Count);
    }

    /// <summary>As a popup does that drops in.</summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(320, 0)]
    public void What_glides_on_under_a_hand_that_keeps_still_is_pressed(float releasedAt, int presses)
    {
        var button = new Button("YES", () => heard.Add("yes")).Size(200, 50).At(0, 0);
        using var host = TestPage.Show(button, new Button("OTHER", () => heard.Add("other")).Size(200, 50).At(1, 0));
        TestPage.Hold(host, 100, 25);
        // Moved by 60, more than its height of 50, the button is no longer under the pointer at
        // the time of release. It still counts for x 100, because the hand has kept still. For x
        // 320 the hand itself has left by 220, so nothing is pressed, not even the other button.
        button.LocalPosition = new System.Numerics.Vector3(0, -60, 0);
        TestPage.Move(host, releasedAt, 25);
        TestPage.Release(host);
        Assert.Equal(presses, heard.Count);
    }

    [Fact]
    public void Dragging_a_list_scrolls_it_and_presses_nothing()
    {
        // The query makes new buttons each time it is run through. It is spread into the column
        // just once, so the rows on the page are the only ones.
        var rows = Enumerable.Range(0, 20).Select(row => (Widget)new Button($"{row}", () => heard.Add($"{row}")).Size(height: 50));
        using var host = TestPage.Show(new ScrollView(new Column(0, [.. rows])).Size(300, 200).At(0, 0));

        // Rows are 50 high, so 75 lies in row 1. The drag from 175 up to 75 moves the content by
        // 100, and the next click at 75 meets 175 of the content, which is row 3.
        TestPage.Click(host, 100, 75);
        Devices.Move(100, 720 - 175);
        Devices.Press();
        host.RunSteps(1);
        // A step after each move lets the list follow in parts of 25, as under a real hand,
        // instead of one leap.
        foreach (var y in new[] { 150, 125, 100, 75 })
        {
            Devices.Move(100, 720 - y);
            host.RunSteps(1);
        }
        Devices.Release();
        host.RunSteps(1);
        TestPage.Click(host, 100, 75);
        // The wheel turns far enough to reach the end. The 20 rows are 1000 high and 200 are seen,
        // so the content is moved by 800, and 175 + 800 = 975 lies in row 19.
        Devices.Turn(-100);
        host.RunSteps(1);
        TestPage.Click(host, 100, 175);
        Assert.Equal(["1", "3", "19"], heard);
    }

    /// <summary>
    /// Sideways by 40 does not scroll, so row 0 is pressed. With 12 downwards as well, 20 rows of
    /// together 1000 in a view of 200 take the movement as a drag, even at their start. Two rows
    /// fill only 100 of the 200, so there is nothing to scroll and the same 12 still make a click.
    /// The release at 32 is within row 0 in all three cases.
    /// </summary>
    [Theory]
    [InlineData(20, 40, 0, "0")]
    [InlineData(20, 40, 12, "")]
    [InlineData(2, 0, 12, "0")]
    public void A_click_in_passing_counts_where_it_moves_no_list(int rows, int right, int down, string pressed)
    {
        var list = Enumerable.Range(0, rows).Select(row => (Widget)new Button($"{row}", () => heard.Add($"{row}")).Size(height: 50));
        using var host = TestPage.Show(new ScrollView(new Column(0, [.. list])).Size(300, 200).At(0, 0));
        TestPage.Hold(host, 100, 20);
        TestPage.Move(host, 100 + right, 20 + down);
        TestPage.Release(host);
        Assert.Equal(pressed, string.Concat(heard));
    }

    [Fact]
    public void One_toggle_of_a_group_is_on_and_changes_from_code_are_told()
    {
        // Places count from 0. The choice tells its first place, 1, without anyone having pressed,
        // and then 2 when code sets Chosen, so who listens needs no separate call for the state at
        // the start.
        using var host = TestPage.Show();
        var choice = new Choice(1, place => heard.Add($"{place}"), "2", "5", "10");
        choice.Chosen = 2;
        Assert.Equal(["1", "2"], heard);
        Assert.Equal(2, choice.Chosen);
    }

    [Fact]
    public void The_keyboard_reaches_every_control()
    {
        var field = new TextField().Size(200).At(0, 0);
        // The limit cuts "Marrick" to "Marri". Left sets the caret before the i, and Backspace
        // takes the second r, which leaves "Mari".
        field.MostLetters = 5;
        using var host = TestPage.Show(
            new Row(10, new Button("A", () => heard.Add("a")), new Button("B", () => heard.Add("b"), main: true)).Size(400, 60).At(0, .5f),
            new Button("C", () => heard.Add("c")).Size(100, 60).At(0, 1),
            field);

        // Enter alone presses B, the main button. The arrows start from B too, and as nothing lies
        // to its right, Enter presses it again. Down leads to C, and Tab goes on from there to the
        // field.
        TestPage.Strike(host, Key.Enter, Key.Right, Key.Right, Key.Enter, Key.Down, Key.Enter, Key.Tab);
        Devices.Type("Marrick");
        host.RunSteps(1);
        TestPage.Strike(host, Key.Left, Key.Backspace);
        Assert.Equal(["b", "b", "c"], heard);
        Assert.Equal("Mari", field.Value);
    }

    /// <summary>Of those that the page shows as chosen the last one counts; without any it is what enter does.</summary>
    [Theory]
    [InlineData("", "Right", "d")]
    [InlineData("", "Down", "c")]
    [InlineData("b", "Right", "c")]
    [InlineData("ab", "Left", "a")]
    public void The_first_arrow_starts_from_what_is_marked(string chosen, string way, string reached)
    {
        // Without a mark the start is c, the main button: Right leads to d, while Down finds
        // nothing below and stays at c. With b marked, Right leads to c. With a and b marked, b is
        // the last one, so Left leads to a.
        using var host = TestPage.Show(new Row(10, Item("a"), Item("b"), Item("c", main: true), Item("d")).Size(600, 60).At(0, 0));
        TestPage.Strike(host, Enum.Parse<Key>(way), Key.Enter);
        Assert.Equal([reached], heard);

        Button Item(string name, bool main = false) =>
            new Button(() => heard.Add(name), new Text(name))
            {
                Main = main,
                IsChosen = () => chosen.Contains(name, StringComparison.Ordinal),
                CanBeTakenBack = true,
            }.Size(100, 60);
    }

    [Fact]
    public void From_a_step_of_stairs_the_arrows_lead_to_what_lies_above_it_and_not_only_along_the_stairs()
    {
        // Step 0 spans x 50 to 154 and lies wholly below Play, which spans 40 to 200. Step 1
        // begins at 185 and is only 33 higher. Right and Left go along the stairs, but Up from
        // step 0 must choose Play, though step 1 lies a little higher as well and is much nearer.
        using var host = TestPage.Show(
            new Button("Play", () => heard.Add("play")).Size(160, 60).At(0, 0, 40, 290), Step(0), Step(1), Step(2));
        TestPage.Strike(host, Key.Tab, Key.Tab, Key.Right, Key.Enter, Key.Left, Key.Up, Key.Enter);
        Assert.Equal(["1", "play"], heard);

        Button Step(int place) => new Button($"{place}", () => heard.Add($"{place}")).Size(104, 34).At(0, 0, 50 + 135 * place, 620 - 33 * place);
    }

    /// <summary>Its middle lies far aside, and yet it is the next one.</summary>
    [Fact]
    public void From_a_tab_the_arrows_lead_to_the_first_of_the_wide_rows_below_it()
    {
        // The middle of the tab is at x 50 and that of each row at 350, so a way measured between
        // middles would be mostly sideways. Down must still take row 0, which begins at 60, before
        // row 1 at 118, and Up must find the way back.
        using var host = TestPage.Show(
            new Button("Tab", () => heard.Add("tab"), main: true).Size(100, 42).At(0, 0), Row(0), Row(1), Row(2));
        TestPage.Strike(host, Key.Down, Key.Enter, Key.Up, Key.Enter);
        Assert.Equal(["0", "tab"], heard);

        Button Row(int place) => new Button($"{place}", () => heard.Add($"{place}")).Size(700, 50).At(0, 0, 0, 60 + 58 * place);
    }

    [Fact]
    public void Arrow_keys_lead_also_to_what_is_only_read_below_the_last_control_of_a_list()
    {
        // Two topics of 50 and a space of 400 make 500, of which 200 are seen, so there are 300 to
        // scroll. Nothing in the space can be chosen.
        var list = new ScrollView(new Column(0, Topic("a"), Topic("b"), new Space(400))).Size(300, 200).At(0, 0);
        using var host = TestPage.Show(list);
        // Tab reaches a and the first Down reaches b. The other eight find no further control and
        // scroll instead, until Part, which runs from 0 to 1, is at its end.
        TestPage.Strike(host, [Key.Tab, .. Enumerable.Repeat(Key.Down, 9)]);
        Assert.Equal(1, list.Part);
        // Up goes from b to a and not merely a little back, and the list scrolls so that a is seen
        // again, which is why Part returns to 0.
        TestPage.Strike(host, Key.Up, Key.Enter);
        Assert.Equal(["a"], heard);
        Assert.Equal(0, list.Part);

        Button Topic(string name) => new Button(name, () => heard.Add(name)).Size(height: 50);
    }

    [Fact]
    public void Enter_chooses_one_of_several_and_struck_again_goes_on_with_it()
    {
        // Both the items and Go read this variable when they are asked, not when they are made, so
        // Go tells the choice as it is at its press.
        var chosen = "a";
        using var host = TestPage.Show(
            new Row(10, Item("a"), Item("b")).Size(400, 60).At(0, 0), new Button("Go", () => heard.Add($"go {chosen}"), main: true).Size(100, 60).At(1, 1));
        // Right starts from a, which is marked, and leads to b. The first Enter chooses b. The
        // second finds b chosen already and therefore presses Go, the main button.
        TestPage.Strike(host, Key.Right, Key.Enter, Key.Enter);
        Assert.Equal(["go b"], heard);

        Button Item(string name) => new Button(() => chosen = name, new Text(name)) { IsChosen = () => chosen == name }.Size(100, 60);
    }

    [Theory]
    [InlineData("Right")]
    [InlineData("Down")]
    public void Where_nothing_is_chosen_yet_the_first_arrow_leads_to_the_first_of_what_can_be(string way)
    {
        // Go is the main button but cannot be used, so it is no place to start from. Items that
        // have an IsChosen, even one that says false, come before Back, which has none, and so
        // either arrow leads to a.
        using var host = TestPage.Show(
            new Button("Back", () => heard.Add("back")).Size(100, 60).At(0, 0), new Row(10, Item("a"), Item("b")).Size(400, 60).At(0, .5f),
            new Button("Go", () => heard.Add("go"), main: true) { Usable = false }.Size(100, 60).At(0, 1));
        TestPage.Strike(host, Enum.Parse<Key>(way), Key.Enter);
        Assert.Equal(["a"], heard);

        Button Item(string name) => new Button(() => heard.Add(name), new Text(name)) { IsChosen = static () => false }.Size(100, 60);
    }

    /// <summary>What lies far above or below is in no row with it, even if it lies a little further out.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-45)]
    public void At_the_end_of_a_row_an_arrow_leads_to_no_other(float inwards)
    {
        // Both buttons keep to the right edge, one at the top and one at the bottom. With -45 the
        // first ends 45 short of that edge, so Change does reach further right, yet Right must not
        // jump down to it, and Enter presses Start.
        using var host = TestPage.Show(
            new Button("Start", () => heard.Add("start"), main: true).Size(200, 60).At(1, 0, inwards, 0),
            new Button("Change", () => heard.Add("change")).Size(60, 60).At(1, 1));
        TestPage.Strike(host, Key.Right, Key.Enter);
        Assert.Equal(["start"], heard);
    }

    /// <summary>It is wide, so that its middle lies far away.</summary>
    [Fact]
    public void In_a_row_an_arrow_leads_to_the_next_one_and_to_none_below_it()
    {
        // The second button begins at 137 + 14 = 151 and takes the remaining 409, so its middle is
        // near 355. That of How to is at 169, much nearer to the middle of Free at 68, but it
        // begins at 72, below the row that is 60 high.
        using var host = TestPage.Show(
            new Row(14, new Button("Free", () => heard.Add("free")).Size(137), new Button("Try again", () => heard.Add("again")).Grow())
                .Size(560, 60).At(0, 0),
            new Button("How to", () => heard.Add("how")).Size(50, 50).At(0, 0, 144, 72));
        TestPage.Strike(host, Key.Tab, Key.Right, Key.Enter);
        Assert.Equal(["again"], heard);
    }

    [Fact]
    public void A_control_that_is_made_anew_when_it_is_pressed_stays_chosen()
    {
        var list = new Row(10).Size(400, 60).At(0, 0);
        Make();
        using var host = TestPage.Show(list, new Button("Go", () => heard.Add("go"), main: true).Size(100, 60).At(0, 1));
        // Up leads from Go to a, and Right to b. The first Enter replaces both items while b is
        // being pressed, so the second can only reach the new b if the choice passes to its place.
        // Were it lost, Enter would fall to Go.
        TestPage.Strike(host, Key.Up, Key.Right, Key.Enter, Key.Enter);
        Assert.Equal(["b", "b"], heard);

        void Make() => list.Fill(Item("a"), Item("b"));

        Button Item(string name) => new Button(name, () =>
        {
            heard.Add(name);
            Make();
        }).Size(100, 60);
    }

    /// <summary>What was chosen on the page behind is chosen again when the popup has gone. A second stroke at once was meant for the popup.</summary>
    [Fact]
    public void Keys_belong_to_the_page_in_front()
    {
        var field = new TextField().Size(200).At(0, 0);
        using var host = TestPage.Show(field);
        field.Finished += () => heard.Add("field");
        TestPage.Click(host, 20, 20);
        // The popup is made after the field's page and so lies in front. It needs its variable
        // before the page is added, because the button's action names it.
        var popup = new SceneObject("popup");
        popup.Add(new TestPage(new Button("OK", () => popup.On = false, main: true).Size(100, 60).At(0, 1)));
        host.RunSteps(1);

        // The letter is typed while the popup is in front, so it is lost and not kept for the
        // field. Enter presses OK and closes the popup, and the field does not finish.
        Devices.Type("x");
        TestPage.Strike(host, Key.Enter);
        Assert.Equal(("", 0, false), (field.Value, heard.Count, popup.On));

        // The field has the keys again without a click. Letters count at once, but Enter so soon
        // after the last one does not finish it.
        Devices.Type("y");
        TestPage.Strike(host, Key.Enter);
        Assert.Equal(("y", 0), (field.Value, heard.Count));

        // After 24 steps, .4 s, Enter is taken as a new stroke.
        host.RunSteps(24);
        TestPage.Strike(host, Key.Enter);
        Assert.Equal(("y", 1), (field.Value, heard.Count));
    }

    [Fact]
    public void Enter_struck_twice_does_not_answer_the_popup_that_it_opens_but_a_quick_player_can()
    {
        // Declared ahead of the host because the button's action refers to it, and filled
        // afterwards so that the popup's page comes in front.
        SceneObject? popup = null;
        using var host = TestPage.Show(new Button("Open", () => popup!.On = true, main: true).Size(100, 60).At(0, 0));
        popup = new SceneObject("popup") { On = false };
        popup.Add(new TestPage(new Button("No", () => heard.Add("no"), main: true).Size(100, 60).At(0, 1), new Button("Yes", () => heard.Add("yes")).Size(100, 60).At(1, 1)));

        // The first Enter opens the popup and the second is dropped, or it would have pressed No.
        // An arrow and Enter then count without any waiting, unlike an Enter alone, which the
        // neighbouring tests give 24 steps.
        TestPage.Strike(host, Key.Enter, Key.Enter);
        Assert.Empty(heard);
        TestPage.Strike(host, Key.Right, Key.Enter);
        Assert.Equal(["yes"], heard);
    }

    [Fact]
    public void Enter_struck_twice_does_not_answer_the_field_that_it_opens()
    {
        var field = new TextField { On = false }.Size(200).At(0, 0);
        field.Finished += () => heard.Add("field");
        var join = new Button("Join", main: true).Size(100, 60).At(0, 1);
        // Added after the button is made, since the action switches off the button itself. It also
        // puts the field in its place and gives it the keys, so the second Enter would finish an
        // empty field at once if it counted.
        join.Pressed += () =>
        {
            (join.On, field.On) = (false, true);
            field.Await();
        };
        using var host = TestPage.Show(field, join);

        TestPage.Strike(host, Key.Enter, Key.Enter);
        Assert.Empty(heard);
        host.RunSteps(24);
        TestPage.Strike(host, Key.Enter);
        Assert.Equal(["field"], heard);
    }

    [Fact]
    public void Tabs_count_and_turn_with_the_page_keys()
    {
        // The page keys go round: from 0 to 1, past the end to 0, and back past the start to 1.
        // The leading "0" is told when the tabs are made. The number is shown behind the name,
        // which appears in capitals.
        var tabs = new Tabs(0, place => heard.Add($"{place}"), "Eleven", "Locked").At(0, 0);
        using var host = TestPage.Show(tabs);
        tabs.Count(1, 101);
        TestPage.Strike(host, Key.PageDown, Key.PageDown, Key.PageUp);
        Assert.NotNull(Overlay.Find("LOCKED 101"));
        Assert.Equal(["0", "1", "0", "1"], heard);
    }

    [Fact]
    public void What_is_marked_in_a_field_is_copied_cut_and_written_over()
    {
        var field = new TextField("Windover Kites");
        var named = new Field("Club", field).Size(300).At(0, 0);
        using var host = TestPage.Show(named);
        named.Problem = "Taken";

        TestPage.Click(host, 100, 50);
        // End and five times Left with Shift mark "Kites". Cut leaves "Windover " and two pastes
        // add it twice. The first change by the player also clears the problem that code had set.
        TestPage.Strike(host, Key.End);
        TestPage.StrikeWith(host, Key.Shift, Key.Left, Key.Left, Key.Left, Key.Left, Key.Left);
        TestPage.StrikeWith(host, Key.Control, Key.X, Key.V, Key.V);
        Assert.Equal(("Windover KitesKites", ""), (named.Value, named.Problem));

        // With all marked, the first letter typed replaces the whole text and the others follow
        // it.
        TestPage.StrikeWith(host, Key.Control, Key.A);
        Devices.Type("Lynx");
        host.RunSteps(1);
        Assert.Equal("Lynx", named.Value);
    }

    /// <summary>A password may hold what nobody sees.</summary>
    [Theory]
    [InlineData(false, "Şule ")]
    [InlineData(true, "Şule सचिन🏏")]
    public void A_field_takes_the_letters_that_it_can_show(bool secret, string taken)
    {
        var field = new TextField { Secret = secret }.Size(300).At(0, 0);
        using var host = TestPage.Show(field);
        TestPage.Click(host, 100, 20);
        // The choice is made letter by letter: a plain field keeps "Şule" and the blank after it
        // and leaves out the rest, instead of refusing the whole input.
        Devices.Type("Şule सचिन🏏");
        host.RunSteps(1);
        Assert.Equal(taken, field.Value);
    }

    [Fact]
    public void A_letter_that_a_field_cannot_show_takes_the_place_of_nothing()
    {
        var field = new TextField("Lynx").Size(300).At(0, 0);
        using var host = TestPage.Show(field);
        TestPage.Click(host, 100, 20);
        // Control goes down a step earlier, so that A marks everything. If the field removed what
        // is marked before it looked at the letter, it would end up empty.
        Devices.Press(Key.Control);
        host.RunSteps(1);
        Devices.Press(Key.A);
        Devices.Type("🏏");
        host.RunSteps(2);
        Assert.Equal("Lynx", field.Value);
    }

    /// <summary>Who types on while the machine is slow finds the same in his field.</summary>
    [Fact]
    public void Keys_and_letters_of_one_step_count_in_their_order()
    {
        var field = new TextField("Windover Kites").Size(300).At(0, 0);
        using var host = TestPage.Show(field);
        TestPage.Click(host, 100, 20);
        Devices.Press(Key.Control);
        host.RunSteps(1);

        // All this arrives before the next step. A marks everything while Control still counts as
        // held, "Lo" replaces it, Backspace leaves "L", and "ynx" completes the name. If all
        // letters were taken before the later keys, Backspace would turn "Loynx" into "Loyn".
        Devices.Press(Key.A);
        Devices.Release(Key.Control);
        Devices.Release(Key.A);
        Devices.Type("Lo");
        Devices.Press(Key.Backspace);
        Devices.Release(Key.Backspace);
        Devices.Type("ynx");
        host.RunSteps(4);
        Assert.Equal("Lynx", field.Value);
    }

    [WindowFact]
    public void A_list_that_still_slides_stops_under_the_hand()
    {
        App.HideWindow();
        var rows = Enumerable.Range(0, 40).Select(row => (Widget)new Button($"{row}", () => heard.Add($"{row}")).Size(height: 50));
        var list = new ScrollView(new Column(0, [.. rows])).Size(300, 200).At(0, 0);
        using var host = new Host("", seed: 1, window: true, ("Page", () => new TestScene(("page", () => new TestPage(list)))));
        // The last move covers 50 in one step, so the list has speed when it is let go and slides
        // on without a hand.
        TestPage.Hold(host, 100, 190);
        TestPage.Move(host, 100, 150);
        TestPage.Move(host, 100, 100);
        TestPage.Release(host);
        host.Show();
        var before = list.Part;
        host.RunSteps(1);
        host.Show();
        Assert.True(list.Part > before);

        // The hold must stop the slide: Part is the same after another picture. As the hand then
        // lets go without moving, this touch is also a click, the only one in the test, because
        // the drag before it pressed nothing.
        TestPage.Hold(host, 100, 20);
        before = list.Part;
        host.Show();
        Assert.Equal(before, list.Part);
        TestPage.Release(host);
        Assert.Single(heard);
    }

    [Fact]
    public void A_long_list_makes_only_the_rows_that_are_seen()
    {
        // Counts each row number once, however often its button is made anew.
        var made = new HashSet<int>();
        var list = new LongList(101, 50, 0, row =>
        {
            made.Add(row);
            return new Button($"{row}", () => heard.Add($"{row}"));
        }).Size(300, 200).At(0, 0);
        using var host = TestPage.Show(list);

        // Four rows of 50 fill the view of 200, and a few more may be made around them, far fewer
        // than 101.
        TestPage.Click(host, 100, 75);
        Assert.InRange(made.Count, 4, 8);
        // Row 100 is the last, so the list goes to its end: 101 rows are 5050 high, moved by 4850,
        // and 175 + 4850 = 5025 lies in row 100.
        list.Reveal(100);
        TestPage.Click(host, 100, 175);
        TestPage.Strike(host, Key.Up, Key.Up, Key.Enter);
        // One row is left, from 0 to 50, so the click at 75 meets nothing. The third entry thus
        // comes from the keys, which walked up from row 100.
        list.Refresh(1);
        TestPage.Click(host, 100, 75);
        Assert.Equal(["1", "100"], heard.Take(2));
        Assert.Equal(3, heard.Count);
        Assert.InRange(made.Count, 8, 20);
    }

    [Fact]
    public void A_wrapped_text_beside_a_sign_is_as_high_as_its_lines()
    {
        var text = new Text("Six balls, one goal on every level, and no way back", TextStyle.Body) { Lines = 9 };
        var row = new Row(10, new Space(100), text.Grow());
        using var host = TestPage.Show(new Column(0, row).Size(200).At(0, 0));
        // The click lands beside the column and only lets the page run. The text has 200 - 100 -
        // 10 = 90 left for its lines; measured at the full 200 it would need fewer and be too low.
        TestPage.Click(host, 600, 600);
        Assert.True(text.Box.Height >= Letters.Wrap(text.Value, text.Style, 90, 9).Count * text.Style.Size);
    }

    /// <summary>Such as that of a folder: it ran out of its card, and out of the window.</summary>
    [Fact]
    public void A_wrapped_name_without_blanks_goes_on_in_the_next_line()
    {
        const string folder = "/home/somebody/with/a/long/name/.local/share/TarvoCricket";
        var lines = Letters.Wrap($"Delete {folder}", TextStyle.Body, 200, 9);
        // Only the blank at the break after "Delete" is dropped. No letter of the folder may be
        // lost or doubled where it is broken, and no sign is put in.
        Assert.Equal($"Delete{folder}", string.Concat(lines));
        Assert.All(lines, line => Assert.True(Letters.Width(line, TextStyle.Body) <= 201, line));
    }

    [Theory]
    [InlineData("Kite", 200, "Kite")]
    [InlineData("Windover Kites", 60, "Wind…")]
    public void A_text_that_is_too_long_ends_in_an_ellipsis(string text, float room, string shown)
    {
        // The ellipsis counts towards the room, so more letters give way than the excess alone
        // would need. A text that fits comes back unchanged.
        var cut = Letters.Cut(text, TextStyle.Body, room);
        Assert.Equal(shown, cut);
        Assert.True(Letters.Width(cut, TextStyle.Body) <= room);
    }
}
