namespace Game;

/// <summary>One ball: the bowling player sets his field, if he likes, and bowls.</summary>
public sealed partial class MP_GameModel
{
    private const int SecondsToBowl = 20, SecondsToSetField = 20;

    /// <summary>Of this player's side.</summary>
    private readonly IdleLimit ownIdleBalls = new();

    private int secondsToBowl, secondsToSetField;
    private bool setsField, isGroundReady;

    /// <summary>What the other player has bowled before his bowler stands ready here.</summary>
    private ToldDelivery? told;

    private FieldWatch FieldWatchScript => Page<FieldWatch>();

    private MP_GroundController OwnGround => (MP_GroundController)GroundControllerScript;

    /// <param name="open">Both grounds are ready for the ball.</param>
    public void AskForBall(Action open)
    {
        (secondsToBowl, secondsToSetField) = (SecondsToBowl, SecondsToSetField);
        (setsField, isGroundReady, told, CONTROLLER.AutoBall) = (false, false, null, false);
        agreement.Ask(new Question(RoomProperty.bowlingSpeed, HowItStands, Sides.UserBowls)
        {
            Open = open,
            Look = FieldWatchScript.Look,
            Take = answer =>
            {
                Limit.Stop();
                FieldWatchScript.HideMe();
                told = ToldDelivery.Form.Read(answer);
                Bowl();
            },
        });
    }

    public override void TakeDelivery(DeliveryChoice choice) => agreement.Answer(ToldDelivery.Form.Write(OwnGround.Plan(choice)));

    public override bool MaySetField => secondsToSetField > 0;

    /// <summary>The player has opened the page of fields, sees another one, or has closed it.</summary>
    /// <param name="field">0 when it is closed.</param>
    public override void OnField(int field)
    {
        if (agreement.Topic != RoomProperty.bowlingSpeed)
        {
            return;
        }
        if (setsField != field > 0)
        {
            // The other player hears of the time first: his strip would come back with the seconds that this one had for his field.
            CountFor(field > 0);
        }
        agreement.Show(field);
    }

    private void CountFor(bool aField)
    {
        setsField = aField;
        if (setsField)
        {
            secondsToBowl = Limit.Left;
            Limit.Count(secondsToSetField, FieldSetupScript.HideMe);
        }
        else
        {
            secondsToSetField = Limit.Left;
            Limit.Count(secondsToBowl, BowlForHim);
        }
    }

    protected override void AskForDelivery()
    {
        isGroundReady = true;
        if (Sides.UserBowls)
        {
            base.AskForDelivery();
            Limit.Count(secondsToBowl, BowlForHim);
        }
        Bowl();
    }

    private void Bowl()
    {
        if (isGroundReady && told is { } delivery)
        {
            told = null;
            OwnGround.Prepare(delivery);
            base.TakeDelivery(delivery.Choice);
        }
    }

    private void BowlForHim()
    {
        ownIdleBalls.Add();
        if (ownIdleBalls.IsBroken)
        {
            End(new(EndReason.Idle, HostWon: !room.IsHost));
            return;
        }
        CONTROLLER.AutoBall = true;
        BowlingControlsScript.ShowAfkAutoBallUI();
        while (BowlingControlsScript.action < 2)
        {
            enableBlocker();
        }
    }
}
