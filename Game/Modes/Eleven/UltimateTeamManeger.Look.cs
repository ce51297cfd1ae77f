/*
 * Builds the page and brings it in line with the squad after a change. Layout makes the widgets
 * and must have run before the first Refresh, which uses them. Do runs a change of the squad and
 * then calls Refresh. Refresh reads the squad's tab and step, and hands over to ShowOrder for the
 * batting order or to ShowList for cards in columns. What was begun is kept in the squad, so these
 * methods only read it and pass presses back through Do.
 */
using SkiaSharp;

namespace Game;

/// <summary>Three lists behind tabs. Whoever goes out or comes in stands large beside those he can change places with.</summary>
public sealed partial class UltimateTeamManeger
{
    private const float ListCardHeight = 195, ListGap = 12;

    private readonly Text league = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title),
        message = new("", TextStyle.Heading, Tone.Text2, Side.Middle) { Lines = 4 };
    private readonly Row summary = new(22), clubs = new(8);
    private readonly Layers slab = new(), list = new();
    private Tabs tabs = null!;
    private OrderBoard order = null!;
    private readonly Text captain = new("", TextStyle.Strong.At(18)), keeper = new("", TextStyle.Strong.At(18)),
        limits = new("At most 3 from one club, at least 5 who bowl", TextStyle.Label, Tone.Text2);
    private Button next = null!, store = null!;
    private Row lists = null!, moving = null!;
    private Column empty = null!;

    /// <summary>The cards in the list, and how many stand side by side.</summary>
    private IReadOnlyList<BioData> listed = [];
    /// <summary>
    /// ShowList compares this with what it wants, to tell whether the long list must be built anew.
    /// </summary>
    private (U11CurrentTabState Tab, int Columns) shownList;
    private LongList cards = null!;

    /// <summary>The tabs follow the squad now and not the player.</summary>
    private bool isShowing = true;

    private OwnEleven Eleven => squad.Eleven;

    /// <summary>
    /// Null on the eleven's own tab, where nothing can be filtered; ShowList then lists the eleven
    /// itself.
    /// </summary>
    private UltimateTeamSquad? Filtered => squad.CurrentTabState switch
    {
        U11CurrentTabState.ULTabState => squad.Unlocked,
        U11CurrentTabState.LTabState => squad.Locked,
        _ => null,
    };

    /// <summary>
    /// A step that was begun goes before the tab, so its arms must stay above those for the tabs.
    /// Places count from 0: a ChosenPlace of 2 asks "Who bats at 3?".
    /// </summary>
    private string Title => (squad.Step, squad.CurrentTabState) switch
    {
        (SquadStep.Draft, _) => $"Who bats at {squad.ChosenPlace + 1}?",
        (SquadStep.Replace, _) => "Who comes in?",
        (SquadStep.ReverseReplace, _) => "Who goes out?",
        (SquadStep.Captain, _) => "Who leads?",
        (SquadStep.Keeper, _) => "Who keeps wicket?",
        (_, U11CurrentTabState.ULTabState) => "Your players",
        (_, U11CurrentTabState.LTabState) => "Still to win",
        _ => "Batting order",
    };

    protected override Widget Layout()
    {
        tabs = new Tabs(0, tab => Do(() => squad.ActivateTab((U11CurrentTabState)tab)), "Eleven", "Unlocked", "Locked");
        order = new OrderBoard(
            PressPlace, Swap, () => Toast.Show("Only two players can change their places."),
            new Column(10, new Text("Lead and keep", TextStyle.Label, Tone.Text2), Choosing(captain, squad => squad.CaptainSelection()).Named("Captain"),
                Choosing(keeper, squad => squad.WickkiSelction()).Named("Keeper")).Packed(along: Side.Middle));
        store = new Button("To the store", () => OpenStore(CONTROLLER.STORE_TAB_TYPES.DailyDeals), main: true, height: 60);
        empty = new Column(24, message, new Row(0, store.Size(260)).Packed(along: Side.Middle));
        lists = new Row(24, slab, new Column(12, clubs, new Layers(list, empty.Size(620).At(.5f, .4f)).Grow()).Grow()).Packed(Side.Stretch);
        next = new Button("To the league", Next, main: true, height: 60);
        moving = new Row(
            28,
            Page.Link("How it works", () => tutCn.ShowTutorial()),
            new Row(8, Game.Marks.KeyHint("SHIFT"), Game.Marks.ArrowKeys(), new Text("Move a player", TextStyle.Label, Tone.Text2)));
        // The board and the lists share one space, and Refresh turns on just one of them.
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header(league, title, GoBack, Page.Wallet()),
            new Row(12, tabs, new Space(), summary),
            new Layers(order, lists).Grow(),
            Page.Foot(new Row(28, moving, limits, next.Size(230)), ("ESC", "Back")));
    }

    /// <summary>
    /// The squad is read at the press and not when the button is made, because Show puts a new one
    /// into the field.
    /// </summary>
    private Button Choosing(Text name, Action<UltimateSquadManeger> choose) => new Button(() => Do(() => choose(squad)), name.At(.5f, .5f))
    { Surface = new Skin(Tone.Slate6, Tone.Slate7, 4, SKColors.White.Fade(.16f), Outline.Slant, 6), CanBeTakenBack = true }.Size(height: 46);

    /// <summary>Whatever is pressed changes the squad first; then the page shows how it is.</summary>
    private void Do(Action act)
    {
        // While Refresh sets the chosen tab, a callback from the tabs ends here. If it ran on,
        // ActivateTab would forget the step just begun. The flag starts out true, so nothing gets
        // through before the first Refresh either.
        if (!isShowing)
        {
            act();
            Refresh();
        }
    }

    private void PressPlace(int place) => Do(() =>
    {
        // An empty place starts a draft whatever the step is, and DraftInitialise drops a choice
        // of captain or keeper that was under way.
        if (Eleven.Places[place] is { } player)
        {
            squad.SelectMeU11(player);
        }
        else
        {
            squad.DraftInitialise(place);
        }
    });

    /// <summary>
    /// Both places must hold a player.
    /// </summary>
    private void Swap(int one, int other) => Do(() => Eleven.Swap(Eleven.Places[one]!, Eleven.Places[other]!));

    private void Refresh()
    {
        // Step compares this with what is owned now and refreshes the page when the two differ.
        shownOwned = Eleven.Owned;
        isShowing = true;
        tabs.Chosen = (int)squad.CurrentTabState;
        isShowing = false;
        tabs.Count(0, Eleven.Players.Count);
        tabs.Count(1, squad.Unlocked.All.Count);
        tabs.Count(2, squad.Locked.All.Count);
        (league.Value, title.Value) = ($"Zezodadu 11, {(Sides.AreMen ? "Men" : "Women")}", Title);
        // Drafting into a full eleven leads to the eleven's tab with ReverseReplace. The tab alone
        // would show the board, but the player must now pick who goes out from a list with
        // "Replace" on each card.
        var isOrder = squad.CurrentTabState == U11CurrentTabState.U11TabState && squad.Step != SquadStep.ReverseReplace;
        order.On = isOrder;
        next.On = isOrder;
        moving.On = isOrder;
        lists.On = !isOrder;
        limits.On = !isOrder;
        summary.Fill(Filtered is { } filtered ? [.. RoleFilters(filtered)] : [.. Enum.GetValues<UltimateTeamPlayerType>().Select(Count)]);
        if (isOrder)
        {
            ShowOrder();
        }
        else
        {
            ShowList();
        }
    }

    private void ShowOrder()
    {
        // "Cancel", because the same button pressed again ends the step. The other button is
        // dimmed meanwhile, as the squad's Choose ignores it until then.
        captain.Value = squad.Step == SquadStep.Captain ? "Cancel" : Eleven.Captain is null ? "Select captain" : "Change captain";
        keeper.Value = squad.Step == SquadStep.Keeper ? "Cancel" : Eleven.Keeper is null ? "Select wicket keeper" : "Change wicket keeper";
        (captain.Colour, keeper.Colour) = (squad.Step == SquadStep.Keeper ? Tone.Text3 : Tone.Text, squad.Step == SquadStep.Captain ? Tone.Text3 : Tone.Text);
        // Players can be moved only while no step waits for a press on one of them. The function
        // that makes a card counts on a filled place.
        order.Show(Eleven.Places, canMove: squad.Step == SquadStep.None, place =>
        {
            var player = Eleven.Places[place]!;
            var isOpen = player == squad.Opened;
            // Follows SelectMeU11, which in the keeper step passes over whoever can't keep; those
            // cards are drawn at half strength.
            var canBeChosen = squad.Step == SquadStep.Captain || (squad.Step == SquadStep.Keeper && OwnEleven.CanKeep(player));
            return new UltimateTeamPlayer(player, !Sides.AreMen, place + 1,
                isOpen ? Action("Replace", () => squad.ReplaceInitialise(player), player) : null, [.. Marks(player)])
            {
                IsLit = isOpen || canBeChosen,
                Alpha = squad.Step == SquadStep.Keeper && !canBeChosen ? .5f : 1,
            };
        });
    }

    private void ShowList()
    {
        // Somebody waits only in Replace, where he goes out, and in ReverseReplace, where he comes
        // in.
        slab.On = squad.Waiting is not null;
        slab.Size(width: 266);
        if (squad.Waiting is { } waiting)
        {
            slab.Fill(new WaitingPlayer(waiting, !Sides.AreMen, goesOut: squad.Step == SquadStep.Replace, () => ShowInfo(waiting)));
        }
        clubs.On = Filtered is not null;
        if (Filtered is { } filtered)
        {
            clubs.Fill([.. Enumerable.Range(0, Sides.Clubs).Select(club => ClubFilter(filtered, club))]);
        }
        // Set before the cards are built or refreshed, since their function looks each player up
        // in this field.
        listed = Filtered?.Shown ?? Eleven.Players;
        (message.Value, empty.On) = (Filtered?.Message ?? "", listed.Count == 0);
        // The store is offered only where no unlocked player is left at all, not where a filter
        // merely finds no match.
        store.On = squad.CurrentTabState == U11CurrentTabState.ULTabState && squad.Unlocked.All.Count == 0;
        // Four columns leave room for the slab with the waiting player.
        var wanted = (squad.CurrentTabState, squad.Waiting is null ? 5 : 4);
        // Going from the unlocked tab with nobody waiting to a replacement changes (ULTabState, 5)
        // into (ULTabState, 4), so a new list is built. A filter changes neither value: the list
        // stays and only takes the new count.
        if (shownList != wanted || cards is null)
        {
            shownList = wanted;
            list.Fill(cards = new LongList(listed.Count, ListCardHeight, ListGap, place => ListCard(listed[place]), shownList.Columns));
        }
        else
        {
            cards.Refresh(listed.Count);
        }
    }

    /// <summary>
    /// The last arm serves ReverseReplace, where ReplaceInitialise finds somebody waiting and makes
    /// the exchange at once. A locked card only opens the player's information.
    /// </summary>
    private Widget ListCard(BioData player) => squad.CurrentTabState switch
    {
        U11CurrentTabState.LTabState => new Button(
            () => ShowInfo(player), new UltimateTeamPlayer(player, !Sides.AreMen, null, null, Icon.Lock.Sized(26, Tone.Text)) { IsLocked = true }).Named("Player"),
        U11CurrentTabState.ULTabState => new UltimateTeamPlayer(
            player, !Sides.AreMen, null, Action(squad.Step == SquadStep.Replace ? "Replace" : "Draft", () => squad.DraftOrReplaceAction(player), player)),
        _ =>
            new UltimateTeamPlayer(player, !Sides.AreMen, Eleven.PlaceOf(player) + 1,
                Action("Replace", () => squad.ReplaceInitialise(player), player), [.. Marks(player)]),
    };

    /// <summary>
    /// The named button goes through Do because it changes the squad; the information button does
    /// not need to.
    /// </summary>
    private Row Action(string name, Action act, BioData player) =>
        new Row(6, new Button(name, () => Do(act), height: 36).Size(120), Info(player)).Size(height: 36);

    private Button Info(BioData player) => Page.Sign(Icon.Info, () => ShowInfo(player), 36).Named("Info");

    /// <summary>
    /// The two tests are separate, so a player who holds both roles gets both chips, "WK" first.
    /// </summary>
    private IEnumerable<Widget> Marks(BioData player)
    {
        if (player == Eleven.Keeper)
        {
            yield return Game.Marks.Chip("WK", Tone.Chalk);
        }
        if (player == Eleven.Captain)
        {
            yield return Game.Marks.Chip("C", Tone.Optic);
        }
    }
}
