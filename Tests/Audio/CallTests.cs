/*
 * Plays the same fielders' calls in matches of men and women, and checks by the clip's folder
 * whose voices are heard, while the umpire's call comes from one folder for both.
 */
namespace Tests;

public sealed class CallTests
{
    [Fact]
    public void Women_call_in_womens_matches_and_men_in_mens_while_the_umpire_stays_the_same()
    {
        Assets.Make("Sounds/", static _ => new Sound(new short[8000], channels: 1, rate: 8000));
        using var hearing = new Hearing();
        // Men come again at the end to show that the choice follows each change of league.
        foreach (var league in (CONTROLLER.GenderState[])[CONTROLLER.GenderState.Men, CONTROLLER.GenderState.Women, CONTROLLER.GenderState.Men])
        {
            CONTROLLER.genderState = league;
            hearing.BeginMatch();
            foreach (var call in (string[])["Howzaat", "CatchIt", "MissFieldComeOn", "KeepersEnd"])
            {
                hearing.Sound.PlayInGroundSounds(call);
                hearing.Listen(.1f);
            }
            // Reading News empties it, so the umpire's call is alone in the next reading.
            Assert.All(hearing.News, each => Assert.Equal(Sides.AreWomen, each.Sound.StartsWith("In_Ground_Sounds/Women/", StringComparison.Ordinal)));
            hearing.Sound.PlayInGroundUmpireSounds("out");
            hearing.Listen(.1f);
            Assert.StartsWith("In_Ground_Sounds/Out/", Assert.Single(hearing.News).Sound, StringComparison.Ordinal);
        }
    }
}
