namespace Game;

/// <summary>What the pickers remember for play, which then asks for no second line of the kind.</summary>
public sealed partial class SoundController
{
    public bool isDiveRunCompleted, fieldThrow, fieldThrowNoRun;

    /// <summary>This ball's wicket was told by the lights of the stumps.</summary>
    public bool nightModePlayed;

    public bool isFromAutoSave;

    /// <summary>"Normal" or "Good": how the ball was stopped.</summary>
    public string FieldingType = "";

    /// <summary>Nobody has bowled yet, from either side of the stumps.</summary>
    public void ForgetInnings()
    {
        ForgetOver();
        mybowlerSideChange = "";
    }

    public void ForgetOver() =>
        isSingleRunCompleted = GenField = DiveField = goodField = fieldThrow = fieldThrowNoRun = isDiveRunCompleted = false;

    public void ForgetBall() => nightModePlayed = false;
}
