namespace Game;

/// <summary>What stands beside the shirt on the page of the account.</summary>
public abstract class AccountForm : Widget
{
    private const int LongestMail = 80, LongestName = 10;

    /// <summary>Puts the lines below each other under a word and a title.</summary>
    protected void Draw(string over, string title, float width, params ReadOnlySpan<Widget> lines) => Fill(new Column(
        16,
        [new Column(0, new Text(over, TextStyle.Label.At(18), Tone.Optic), new Text(title, TextStyle.Hero.At(70)).Size(height: 74)), .. lines])
        .Size(width).At(1, .5f, -66));

    protected static TextField NameOf(string value = "") => new(value) { Hint = $"At most {LongestName} Latin letters" };

    protected static TextField Mail(string value = "") => new(value) { MostLetters = LongestMail };

    /// <summary>Nobody has a blank in his address; one that was typed goes.</summary>
    protected static void TakeBlanksOut(TextField mail) => mail.Value = mail.Value.Replace(" ", "", StringComparison.Ordinal);

    protected static bool IsMail(TextField mail) =>
        mail.Value.Split('@') is [_, var domain] && domain.Split('.') is { Length: > 1 } labels
        && labels[^1].Length > 0 && RegExpression.isValidEmail(mail.Value);

    /// <summary>The first rule that is broken is told, and its field turns red.</summary>
    protected static bool Passes(params ReadOnlySpan<(bool IsBroken, string Problem, TextField? Field)> rules)
    {
        foreach (var (isBroken, problem, field) in rules)
        {
            if (isBroken)
            {
                field?.IsWrong = true;
                PopupHandler.instance!.singleActionPopup.Show(problem, "OK");
                return false;
            }
        }
        return true;
    }

    /// <summary>What all forms with a name and an address ask.</summary>
    protected static bool PassesNames(TextField first, TextField last, TextField mail) => Passes(
        (first.Value.Length + last.Value.Length + mail.Value.Length == 0, "Please fill in all the required fields.", first),
        (first.Value.Length == 0, "Please enter First Name.", first),
        (first.Value.Length > LongestName, $"First Name can have at most {LongestName} characters.", first),
        (last.Value.Length == 0, "Please enter Last Name.", last),
        (last.Value.Length > LongestName, $"Last Name can have at most {LongestName} characters.", last),
        (mail.Value.Length == 0, "Please enter your email id.", mail));
}
