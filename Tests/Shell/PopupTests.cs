/*
 * Tests popups, the loading message and toasts as a player meets them, by clicks and keys sent
 * through MenuWalk. A test shows a popup with actions that write a word into heard, presses
 * something, and compares the words and their order. Time is counted in steps of the host, since
 * popups move into place and strokes are told apart by when they come. xUnit makes a new object
 * for each case, so the menu and the list begin afresh.
 */
using System.Reflection;

namespace Tests;

public sealed class PopupTests : IDisposable
{
    private readonly MenuWalk menu = new();
    private readonly List<string> heard = [];

    /// <summary>
    /// Read at each use and not kept, so that a test which loads the scene again asks the handler
    /// of that moment.
    /// </summary>
    private static PopupHandler Popups => PopupHandler.instance!;

    public void Dispose() => menu.Dispose();

    [Fact]
    public void A_button_closes_the_popup_before_it_does_what_it_is_for()
    {
        Popups.twoActionPopup.Show("First?", "YES", "NO", Ask, null);
        menu.Wait(60);
        menu.Press("YES");
        // Ask shows the same popup object again. Were it closed after its action instead of
        // before, the second question would vanish with the first and AGAIN could not be pressed.
        Assert.Same(Popups.twoActionPopup, Popups.currentPopUp);
        menu.Press("AGAIN");
        Assert.Equal(["asked", "again"], heard);
        Assert.Null(Popups.currentPopUp);

        void Ask()
        {
            heard.Add("asked");
            Popups.twoActionPopup.Show("Second?", "AGAIN", "NO", () => heard.Add("again"), null);
        }
    }

    /// <summary>It swings round its place for a while. Before it has been there nobody has seen what he would answer.</summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(24, true)]
    [InlineData(34, true)]
    public void A_button_is_pressed_where_it_will_stand_once_its_popup_has_been_there(int steps, bool answers)
    {
        Popups.singleActionPopup.Show("Done.", "OK", null);
        menu.Wait(70);
        // After 70 steps the popup is at rest, and this is the place where its button will stand
        // the next time too.
        var place = InputScript.Offered.Single(each => each.Control is Button { Value: "OK" }).Control.Box;
        menu.Press("OK");
        Popups.singleActionPopup.Show("Done.", "OK", () => heard.Add("ok"));
        menu.Wait(steps);
        // A click by place and not by name, as a hand would do it that remembers the button. Whole
        // numbers in the invariant culture keep the script readable on a machine with another
        // decimal sign.
        menu.Do(FormattableString.Invariant($"click {place.MidX:0} {place.MidY:0}"));
        Assert.Equal(answers, heard.Contains("ok"));
    }

    [Fact]
    public void A_popup_shown_twice_charges_once()
    {
        // Both calls come before any step is played, so the second meets a popup that is already
        // asked for. One press may then run one action only.
        Popups.chargePopup.Show("Pay?", "CHARGE", "CANCEL", () => heard.Add("paid"), null, 0, 50);
        Popups.chargePopup.Show("Pay?", "CHARGE", "CANCEL", () => heard.Add("paid"), null, 0, 50);
        menu.Press("CHARGE");
        Assert.Equal(["paid"], heard);
    }

    [Fact]
    public void Enter_never_gives_the_answer_that_costs()
    {
        // With costs set, Enter takes the second answer; the last question below lacks it, and
        // there Enter says YES. The popups with a charge need no such mark: Enter gives CANCEL in
        // one and the third action in the other.
        Popups.twoActionPopup.Show("Lose it?", "LOSE", "KEEP", () => heard.Add("lost"), () => heard.Add("kept"), costs: true);
        menu.Strike("Enter");
        Popups.chargePopup.Show("Pay?", "CHARGE", "CANCEL", () => heard.Add("paid"), () => heard.Add("left"), 0, 50);
        menu.Strike("Enter");
        Popups.threeActionPopupWithImageNCharge.Show("Again?", "", "", "", () => heard.Add("paid"), null, () => heard.Add("not now"));
        menu.Strike("Enter");
        Popups.twoActionPopup.Show("Go on?", "YES", "NO", () => heard.Add("yes"), () => heard.Add("no"));
        menu.Strike("Enter");
        Assert.Equal(["kept", "left", "not now", "yes"], heard);
    }

    [Fact]
    public void A_price_that_changes_during_the_question_is_asked_again()
    {
        Wallet.Revise_Gold(Wallet.Earn, 100);
        menu.Press("Store", "CoinsPack_0");
        // The price changes while the question stands. The first YES must therefore move nothing
        // and ask again with the new goods; the second pays 40 of 100 gold, which leaves 60, and
        // brings 600 coins.
        StoreGoods.Update(System.Text.Json.JsonSerializer.SerializeToElement(new { coins = new[] { new { price = "40", gain = "600" } } }));
        menu.Press("YES");
        Assert.Equal((0, 100), (CONTROLLER.Coins, CONTROLLER.Gold));
        Assert.StartsWith("Buy 600 Coins?", Notice.Now, StringComparison.Ordinal);

        menu.Press("YES");
        Assert.Equal((600, 60), (CONTROLLER.Coins, CONTROLLER.Gold));
    }

    [Fact]
    public void The_back_key_dismisses_the_popup_in_front_and_only_then_leaves_the_page()
    {
        // The page's own action is added first and so must come last. The popups are answered in
        // the reverse of the order in which they were shown, each with its refusing or last
        // action.
        OLNavigationCn.AddBackCallBack(() => heard.Add("page"));
        Popups.threeActionPopup.Show("Which?", "A", "B", "C", () => heard.Add("a"), () => heard.Add("b"), () => heard.Add("c"));
        Popups.singleActionPopup.Show("Note", "OK", () => heard.Add("ok"));
        Popups.chargePopup.Show("Pay?", "CHARGE", "CANCEL", () => heard.Add("paid"), () => heard.Add("left"), 0, 50);
        Popups.twoActionPopup.Show("Leave?", "YES", "NO", () => heard.Add("yes"), () => heard.Add("no"));
        menu.Strike("Escape", "Escape", "Escape", "Escape", "Escape");
        Assert.Equal(["no", "left", "ok", "c", "page"], heard);

        // Either of the two states alone must make the key do nothing, so the count stays at the
        // five words from above.
        CONTROLLER.isLoadingpage = true;
        menu.Strike("Escape");
        CONTROLLER.isLoadingpage = false;
        OLNavigationCn.Instance!._interActable = false;
        menu.Strike("Escape");
        Assert.Equal(5, heard.Count);
    }

    /// <summary>
    /// From the store the second stroke went on to the question whether to leave the game; on the main menu it took that question away.
    /// So it did again where the machine took long to show the page.
    /// </summary>
    [Fact]
    public void The_back_key_struck_twice_counts_once()
    {
        menu.Press("Store");
        StrikeTwice();
        Assert.Null(Popups.currentPopUp);
        StrikeTwice();
        Assert.Same(Popups.twoActionPopup, Popups.currentPopUp);

        void StrikeTwice()
        {
            // Ten steps instead of the usual 70 keep the second stroke close behind the first. The
            // second that then passes on the clock was not played, and may not make them two
            // separate strokes.
            menu.Do("key Escape", steps: 10);
            PassUnplayed(seconds: 1);
            menu.Strike("Escape");
        }
    }

    /// <summary>It did nothing for as many hours as the game had been open.</summary>
    [Fact]
    public void The_back_key_works_in_a_scene_that_begins_after_hours()
    {
        // The clock is 28,800 seconds ahead before the scene is loaded again by Leave. A stroke
        // there must still bring up the question, though few steps have been played in the new
        // scene.
        PassUnplayed(seconds: 8 * 3600);
        menu.Press("Store");
        menu.Strike("Escape");
        menu.Leave();
        menu.Strike("Escape");
        Assert.Same(Popups.twoActionPopup, Popups.currentPopUp);
    }

    /// <summary>It darkened the page at each change of a table: the answer is there within a few pictures.</summary>
    [Fact]
    public void A_message_comes_after_a_moment_but_nothing_can_be_pressed_from_the_first()
    {
        LoadingScreen.ShowMe("General", "Asking the pavilion...");
        menu.Wait(10);
        Assert.Empty(Notice.Texts(LoadingScreen.instance!.Owner));
        // The controls are already barred while the text is still held back; by step 30 the text
        // must stand as well.
        Assert.Empty(MenuWalk.Offered());

        menu.Wait(20);
        Assert.Contains("Asking the pavilion...", Notice.Texts(LoadingScreen.instance.Owner));
    }

    [Fact]
    public void A_popup_grows_until_its_whole_text_has_room()
    {
        Popups.singleActionPopup.Show("Short", "OK");
        menu.Wait(60);
        var low = Shown().Box.Height;
        Popups.singleActionPopup.Show(string.Join(' ', Enumerable.Repeat("All your saved matches begin anew.", 8)), "OK");
        menu.Wait(60);
        var text = Shown();
        // Wrap cuts a text that has too many lines with an ellipsis in the last one. It is
        // measured in capitals and with the width and lines of the part itself, so that the result
        // matches what is shown.
        Assert.DoesNotContain('…', Letters.Wrap(text.Value.ToUpperInvariant(), text.Style, text.Box.Width, text.Lines)[^1]);
        Assert.InRange(text.Box.Height, 6 * low, 500);

        static Text Shown()
        {
            // Nobody draws here: whoever looks for controls has each part put in its place.
            Assert.Equal(["OK"], MenuWalk.Offered());
            // Texts of up to two letters are passed over, so the label OK is not taken for the
            // message.
            return Parts(Popups.singleActionPopup.Tree).OfType<Text>().First(text => text.Value.Length > 2);
        }

        // Gives the part itself before its children, at every depth, so First finds the uppermost
        // match.
        static IEnumerable<SceneObject> Parts(SceneObject part) => part.Children.SelectMany(Parts).Prepend(part);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    public void A_toast_goes_after_two_seconds_even_while_the_game_stands(float scale, float then)
    {
        // The toast begins under one scale and lives on under the other. It must stand after 110
        // steps and be gone after 125, whether the game's time runs, stands, or stops in between.
        Clock.Scale = scale;
        menu.Wait(2);
        Toast.Show("Saved");
        Clock.Scale = then;
        menu.Wait(110);
        Assert.NotNull(Scene.Current.Find("Toast"));
        menu.Wait(15);
        Assert.Null(Scene.Current.Find("Toast"));
    }

    /// <summary>The machine sleeps, or is too slow.</summary>
    private static void PassUnplayed(double seconds) =>
        typeof(Clock).GetMethod("Skip", BindingFlags.Static | BindingFlags.NonPublic)!.Invoke(null, [seconds]);
}
