namespace Tests;

public sealed class FaceFilmTests
{
    /// <summary>A page before a match stays for four seconds, the one between the innings for as long as somebody reads it.</summary>
    [Theory]
    [InlineData(true, FaceFilm.Columns * FaceFilm.Rows - 1)]
    [InlineData(false, FaceFilm.Turning - 1)]
    public void A_captain_turns_to_his_rival_and_to_the_viewer_without_a_jump(bool grins, int last)
    {
        var film = new FaceFilm(grins);
        var places = Enumerable.Range(0, 60 * 60).Select(step => film.PlaceAt(step / 60f)).ToArray();

        Assert.All(places, place => Assert.InRange(place, 0, last - .0001f));
        Assert.InRange(places[..240].Min(), 0, 1);
        Assert.InRange(places[..240].Max(), last - 1, last);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.InRange(MathF.Abs(pair.Second - pair.First), 0, .5f));
    }
}
