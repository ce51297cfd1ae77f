/*
 * Calls about the field view end in four empty bodies and change nothing; the other four hand
 * straight on to DeliveryRecords, one restoring and one forgetting call each for shots and for
 * flights.
 */
namespace Game;

/// <summary>The field from above, and the line of the chosen field.</summary>
public sealed class PreviewScreen : MatchPage
{
    public void SetFieldPreview()
    {
    }

    public void UpdatePreviewScreen(IReadOnlyDictionary<string, object> positions)
    {
    }

    public void enableManualField(bool enable)
    {
    }

    public void hideBtns(bool shown)
    {
    }

    public void SplitWagonWheelStrings() => DeliveryRecords.RestoreShots();

    public void SplitBallSimulationStrings() => DeliveryRecords.RestoreFlights();

    public void ResetWagonWheelStrings() => DeliveryRecords.ForgetShots();

    public void ResetBallSimulationStrings() => DeliveryRecords.ForgetFlights();
}
