/*
 * Checks what is stored as single values: sealed preferences, pictures, and scrambled numbers for
 * the service, together with the form of mail addresses. The storing tests write through one class
 * and read back through it, and some look at the raw entry in Preferences as well. CommaCountry is
 * made before the host and disposed of after it, so the tests run under its culture.
 */
using System.Globalization;
using SkiaSharp;

namespace Tests;

/// <summary>Single values, pictures and numbers for the service.</summary>
public sealed class StoreTests : IDisposable
{
    private readonly CommaCountry country = new();
    private readonly Host host = new("", seed: 1, window: false);

    public void Dispose()
    {
        host.Dispose();
        country.Dispose();
    }

    [Fact]
    public void Sealed_preferences_return_and_never_look_alike()
    {
        EncryptedPrefs.SetInt("number", -7);
        EncryptedPrefs.SetFloat("part", 1.5f);
        EncryptedPrefs.SetString("text", "");
        EncryptedPrefs.SetString("again", "");

        // An empty text comes back as itself and not as the fallback, so empty and missing are
        // told apart.
        Assert.Equal((-7, 1.5f, ""), (EncryptedPrefs.GetInt("number", 1), EncryptedPrefs.GetFloat("part"), EncryptedPrefs.GetString("text", "none")));
        // Both entries hold the same text, so the stored form has to depend on more than the text.
        Assert.NotEqual(Preferences.Get("text", ""), Preferences.Get("again", ""));
        Assert.Equal(5, EncryptedPrefs.GetInt("missing", 5));
    }

    [Theory]
    [InlineData("word")]
    [InlineData("")]
    [InlineData("AAAA")]
    [InlineData("AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA")]
    public void A_preference_changed_by_hand_counts_as_missing(string changed)
    {
        // Written past EncryptedPrefs, so the entry is there but was never sealed.
        Preferences.Set("number", changed);

        Assert.Equal((3, "none"), (EncryptedPrefs.GetInt("number", 3), EncryptedPrefs.GetString("number", "none")));
        Assert.Contains(Log.Lines, line => line.Contains("number"));
    }

    [Fact]
    public void Pictures_return_from_preferences_and_files()
    {
        using var surface = SKSurface.Create(new SKImageInfo(5, 3));
        surface.Canvas.Clear(new SKColor(200, 40, 10));
        using var picture = surface.Snapshot();

        ImageSaver.SaveTexture(picture, "face");
        ImageSaver.SaveTextureForBanner(picture, "board", "JPG");

        Assert.Equal((5, 3), (Preferences.Get("face_w", 0), Preferences.Get("board_h", 0)));
        using var face = SKBitmap.FromImage(ImageSaver.RetriveTexture("face"));
        // The corner pixel has to match exactly, so this way of storing must lose nothing. Of the
        // JPG below, just the width is compared.
        Assert.Equal(new SKColor(200, 40, 10), face.GetPixel(4, 2));
        Assert.Equal(5, ImageSaver.RetriveTextureForBanner("board")!.Width);
        ImageSaver.DeleteSavedTexture("board");
        Assert.Null(ImageSaver.RetriveTextureForBanner("board"));
        Assert.Null(ImageSaver.RetriveTexture("missing"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-25, 9)]
    [InlineData(9876543210, 10)]
    public void Scrambled_numbers_can_be_read_with_their_key_alone(long value, int key)
    {
        // Has to come before the first number is scrambled.
        Encryption.Initialize();

        var scrambled = Encryption.encryptPointsSystem(value, key);

        var plain = value.ToString(CultureInfo.InvariantCulture);
        // Three characters stand for each one of the plain text, so -25 takes nine.
        Assert.Equal(3 * plain.Length, scrambled.Length);
        Assert.Equal(plain, Encryption.decryptPointsSystem(scrambled, key));
        // Ten digits and the minus sign make eleven characters. A repeated one in an alphabet
        // could not be read back without doubt.
        Assert.All(BuildSettings.Current.WireDigits, alphabet => Assert.Equal(11, alphabet.Distinct().Count()));
    }

    /// <summary>
    /// One letter before the at sign is enough, but one digit is not. A domain of one letter, a
    /// number above 255 in a numeric address and an ending of five letters are refused, and null
    /// gives false.
    /// </summary>
    [Theory]
    [InlineData("a@bc.de", true)]
    [InlineData("first.last@mail.example.org", true)]
    [InlineData("me_2@192.168.0.255", true)]
    [InlineData("1@bc.de", false)]
    [InlineData("ab@c.de", false)]
    [InlineData("ab@192.168.0.256", false)]
    [InlineData("ab@cd.email", false)]
    [InlineData("nobody", false)]
    [InlineData(null, false)]
    public void Addresses_of_the_usual_form_are_accepted(string? text, bool isValid) => Assert.Equal(isValid, RegExpression.isValidEmail(text));
}
