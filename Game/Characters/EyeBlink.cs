namespace Game;

/// <summary>Lets somebody blink while <see cref="CONTROLLER.CanBlinkEye"/> allows it.</summary>
public sealed class EyeBlink : Component
{
    private const float Open = -.73f, StepSeconds = .035f, Shortest = 2.3f;

    /// <summary>Where the lids are in turn, from shut to open.</summary>
    private static readonly float[] Yoffset = [0, -.25f, -.5f, Open];

    private readonly float DelayCount = Dice.ForShow.Real(Shortest, Shortest + 1);

    private FigureView? FielderEyeLids;
    private Routine? blinking;

    /// <summary>The place of the lids that comes next, and whether they close.</summary>
    private int OffsetCounter;
    private bool ReverseCount;

    public void GetTheEyeLids(FigureView lids, bool start)
    {
        FielderEyeLids = lids;
        CONTROLLER.CanBlinkEye = true;
        Reset();
        if (start)
        {
            StartBlinkingCC();
        }
    }

    public void StartBlinkingCC()
    {
        Reset();
        if (Owner.Visible && FielderEyeLids is not null)
        {
            blinking = Run(Blink());
        }
    }

    public void StartBlinkingForCutScenes()
    {
        CONTROLLER.CanBlinkEye = true;
        StartBlinkingCC();
    }

    public void StopBlinkingAfterCutScenes()
    {
        CONTROLLER.CanBlinkEye = false;
        Reset();
    }

    /// <summary>Scenes with faces in them only say that people may blink.</summary>
    protected override void Step()
    {
        if (CONTROLLER.CanBlinkEye && blinking is not { Running: true })
        {
            StartBlinkingCC();
        }
    }

    private void Reset()
    {
        blinking?.Halt();
        (OffsetCounter, ReverseCount) = (0, false);
        ShowLids(Open);
    }

    private IEnumerator<Wait> Blink()
    {
        yield return DelayCount - Shortest; // or all would shut their eyes at once
        while (true)
        {
            if (CONTROLLER.CanBlinkEye && Owner.Visible)
            {
                ShowLids(Yoffset[OffsetCounter]);
                if (!ReverseCount && OffsetCounter == Yoffset.Length - 1)
                {
                    ReverseCount = true;
                    yield return DelayCount;
                }
                else
                {
                    OffsetCounter += ReverseCount ? -1 : 1;
                    ReverseCount &= OffsetCounter > 0;
                }
            }
            yield return new Wait(StepSeconds, Real: true);
        }
    }

    private void ShowLids(float offset)
    {
        if (FielderEyeLids is not null)
        {
            FielderEyeLids.Shut = 1 - offset / Open;
        }
    }
}
