/*
 * Offers the player a rivals' match and leaves his answer in CONTROLLER.isRival. Open raises that
 * flag before it fills in the gold, then takes over the back action and switches the owner on.
 * Either button ends in Close, which switches the owner off and hands the back action on again;
 * Decline lowers the flag first. Closing without Decline therefore means yes.
 */
using SkiaSharp;

namespace Game;

/// <summary>The next opponent is a rival: a match against him as such brings gold.</summary>
public sealed class RivalsPopUp : Screen
{
    private readonly Text rivalsText = new("Not just a match", TextStyle.Hero.At(64), align: Side.Middle);
    private readonly Text offer = new("", TextStyle.BodyStrong.At(19)), gold = new("", TextStyle.Number.At(32), Tone.Gold);
    /// <summary>
    /// The back action that was in force before the window opened; where it is null, Close
    /// registers none.
    /// </summary>
    private Action? back;

    public override int Order => PageLayer.Window;

    public override bool TakesKeys => true;

    public override float FadeSeconds => .16f;

    public void Open()
    {
        _ = Tree;
        offer.Value = $"Play the {CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex].teamName.Split(' ')[^1]} as rivals today and earn";
        // Raised before the reward is read, so that the gold shown is worked out with the flag on.
        OnRivalsAccepted();
        gold.Value = PlainNumber.Write(CONTROLLER.TournamentGift.RewardsGold());
        // Hidden at once, since the fade starts after a delay and the text may still be visible
        // from an earlier opening.
        rivalsText.Alpha = 0;
        rivalsText.Vary(0, 1, 1, alpha => rivalsText.Alpha = alpha).Delay(.5f).Ease(Ease.InOutSine).RealTime();
        // Must be read before Decline is registered, or Close would put back the window's own
        // action.
        back = OLNavigationCn.GetCurrentBackAction();
        OLNavigationCn.AddBackCallBack(Decline);
        Owner.On = true;
    }

    public void OnRivalsAccepted() => CONTROLLER.isRival = true;

    /// <summary>
    /// The dark plate behind the window blocks what lies beneath. "Bring them on" needs nothing but
    /// Close, because Open has already accepted.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.7f), Radius: 0), 0) { Blocks = true },
        new Layers(
            new Drawing(0, 0, Paint),
            new Column(
                10,
                new Text("One of your three rivals", TextStyle.Label, Tone.Optic, Side.Middle),
                rivalsText,
                new Row(12, offer, Money.GoldBar(32), gold, new Text("more", TextStyle.BodyStrong.At(19))).Packed(along: Side.Middle),
                new Space(8),
                new Row(16, new Button("Just a match", Decline, height: 56).Size(200), new Button("Bring them on", Close, main: true, height: 56).Size(250))
                    .Packed(along: Side.Middle))
                .Size(820).At(.5f, 1, 0, -28))
            .Size(900, 570).At(.5f, .5f));

    private void Decline()
    {
        CONTROLLER.isRival = false;
        Close();
    }

    private void Close()
    {
        Owner.On = false;
        if (back is not null)
        {
            OLNavigationCn.AddBackCallBack(back);
        }
    }

    /// <summary>
    /// The two panels overlap by 120 around the middle, and the opponent's is drawn second and lies
    /// on top. In a box 900 wide from 0 they span -130 to 510 and 390 to 1030; the clip cuts off
    /// what is outside.
    /// </summary>
    private static void Paint(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(box, 12);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        DrawSide(CONTROLLER.myTeamIndex, new SKRect(box.Left - 130, box.Top, box.MidX + 60, box.Bottom), box.Left + 225);
        DrawSide(CONTROLLER.opponentTeamIndex, new SKRect(box.MidX - 60, box.Top, box.Right + 130, box.Bottom), box.Right - 225);
        PageBackdrop.Shade(canvas, box with { Top = box.MidY - 40 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.95f));
        Icon.Bolt.Draw(canvas, SKRect.Create(box.MidX - 90, box.Top + 20, 180, 180), Tone.Optic);
        canvas.Restore();

        void DrawSide(int club, SKRect panel, float x)
        {
            Stripes.Draw(canvas, panel, ClubColours.Of(club).Main.Deep().Light(.12f));
            // The figure's point lies 330 below the box, so the clip cuts the captain off and
            // leaves his upper part large.
            PhotoFigure.Draw(canvas, Photo.Captain(club), new SKPoint(x, box.Bottom + 330), 420);
            // The side is told from x: in that same box 225 is left of the middle and puts the
            // crest at 26, while 675 puts it at 804.
            Crest.Draw(canvas, club, SKRect.Create(x < box.MidX ? box.Left + 26 : box.Right - 96, box.Top + 24, 70, 70));
        }
    }
}
