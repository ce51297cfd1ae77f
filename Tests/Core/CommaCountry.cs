using System.Globalization;

namespace Tests;

/// <summary>A country that writes numbers with other signs, as long as it lives.</summary>
internal sealed class CommaCountry : IDisposable
{
    private readonly CultureInfo before = CultureInfo.CurrentCulture;

    public CommaCountry() => CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };

    public void Dispose() => CultureInfo.CurrentCulture = before;
}
