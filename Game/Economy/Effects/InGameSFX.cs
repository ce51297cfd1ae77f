namespace Game;

/// <summary>
/// The player changes his effect between balls: a burst off the bat while he bats, a trail while he bowls. He chooses among
/// those that he owns; the one in use is switched off by choosing it again.
/// </summary>
public sealed class InGameSFX : MatchPage
{
    private const float Tile = 62, Gap = 8, Seconds = 1;

    /// <summary>Until effects are known it holds any, so that one is there when all pages are drawn beforehand.</summary>
    private readonly Layers enableOption = new(new EffectPicture(Effects.Hits, 0, moves: false).Size(Tile - 10, Tile - 22).At(.5f, .5f));

    /// <summary>Between two effects a click would choose the bowler's pace.</summary>
    private readonly Row holder = new(Gap) { Blocks = true };
    private bool isOpen, isAnimCompleted = true;

    public override int Order => PageLayer.Note;

    private static int Kind => Sides.UserBats ? Effects.Hits : Effects.Trails;

    /// <summary>Below the button for the pause, and in the challenge of sixes below its counts too.</summary>
    private static float Top => MatchMode.Now.HasBuckets ? 122 : 84;

    /// <summary>So far to the left that nothing of the row is seen.</summary>
    private static float Closed => -((Effects.Names(Kind).Count + 1) * (Tile + Gap) + 60);

    public override void ShowMe()
    {
        Owner.On = MatchMode.Now.HasEffects;
        ResetSfx();
    }

    /// <summary>After a change of sides other effects are to be chosen.</summary>
    public void ResetSfx()
    {
        var chosen = Effects.Chosen(Kind);
        enableOption.Fill(
            new Button(EnableOptionButtonClick, Picture(chosen, above: 6), new Text("Effect", TextStyle.Label.At(14), Tone.Text2, Side.Middle)
                .At(.5f, 1, 0, -3))
            { Surface = Skin.Glass with { Radius = 8 } }.Size(Tile, Tile).Named("Effects"));
        holder.Fill([.. Enumerable.Range(0, Effects.Names(Kind).Count).Select(effect => Option(effect, effect == chosen))]);
    }

    protected override void Shown()
    {
        (isOpen, isAnimCompleted, holder.On) = (false, true, false);
        holder.LocalPosition = new Vector3(Closed, 0, 0);
    }

    protected override Widget Layout() => new Layers(holder.At(0, 0, 40 + Tile + Gap, Top), new Still(enableOption).Size(Tile, Tile).At(0, 0, 40, Top));

    private static Widget Picture(int effect, float above = 0) =>
        (effect < 0 ? (Widget)Icon.Close.Sized(26, Tone.Text2) : new EffectPicture(Kind, effect, moves: false).Size(Tile - 10, Tile - 22))
            .At(.5f, .5f, 0, -above);

    private Button Option(int effect, bool isChosen)
    {
        var isOwned = Effects.IsOwned(Kind, effect);
        return new Button(isOwned ? () => Choose(isChosen ? -1 : effect) : () => TellPrice(effect), Picture(isChosen ? -1 : effect),
            Icon.Lock.Sized(20, Tone.Text).At(1, 1, -5, -5).Shown(!isOwned))
        { Surface = Skin.Glass with { Radius = 8 } }.Size(Tile, Tile).Named(Effects.Names(Kind)[effect]);
    }

    private static void TellPrice(int effect)
    {
        var item = StoreGoods.EffectsOf(Kind)[effect];
        Toast.Show($"{item.Name}: {CONTROLLER.NumberSystem(item.Price)} gold in the store");
    }

    private void Choose(int effect)
    {
        Effects.Choose(Kind, effect);
        ResetSfx();
        Slide(open: false);
    }

    private void EnableOptionButtonClick() => Slide(!isOpen);

    /// <summary>The row slides on while the match is paused; presses meanwhile do nothing.</summary>
    private void Slide(bool open)
    {
        if (isAnimCompleted && open != isOpen)
        {
            (isOpen, isAnimCompleted, holder.On) = (open, false, true);
            holder.MoveTo(new Vector3(open ? 0 : Closed, 0, 0), Seconds, local: true).Ease(Ease.OutCubic).RealTime().Then(() => isAnimCompleted = true);
        }
    }
}
