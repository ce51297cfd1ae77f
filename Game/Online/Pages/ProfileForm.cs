/*
 * Starts its three fields from the player's data in CONTROLLER. Save, or finishing any of the
 * fields, runs the same checks; the values then go out through the page's SendOnce, and only a
 * successful answer leads to ShowSaved and back to the account panel. Cancel goes back there and
 * sends nothing.
 */
namespace Game;

/// <summary>Changes the name and the address of an account.</summary>
internal sealed class ProfileForm : AccountForm
{
    private readonly TextField
        Editprofile_FirstName = NameOf(CONTROLLER.ud_FirstName),
        Editprofile_LastName = NameOf(CONTROLLER.ud_LastName), Editprofile_EmailID = Mail(CONTROLLER.ud_email);

    private readonly UserAccountHandler page;

    public ProfileForm(UserAccountHandler page)
    {
        this.page = page;
        Array.ForEach([Editprofile_FirstName, Editprofile_LastName, Editprofile_EmailID], field => field.Finished += OnUpdateProfileClick);
        Draw(
            "Your profile", "A new name?", 560,
            new Plate(Skin.Card, (26, 22), new Column(
                14,
                new Field("First name, on your shirt", Editprofile_FirstName),
                new Field("Last name", Editprofile_LastName),
                new Field("E-mail", Editprofile_EmailID))),
            new Row(14, new Button("Cancel", () => page.ShowPanels(UserAccountHandler.Account)).Grow(),
                new Button("Save", OnUpdateProfileClick, main: true).Grow()));
    }

    /// <summary>
    /// The page gives the shirt a function that reads this, so it must return what is typed now,
    /// not the saved name.
    /// </summary>
    public string FirstName => Editprofile_FirstName.Value;

    private void OnUpdateProfileClick()
    {
        var (first, last, mail) = (Editprofile_FirstName, Editprofile_LastName, Editprofile_EmailID);
        TakeBlanksOut(mail);
        // The mail is compared after its blanks are taken out, so a blank added there is no change
        // by itself. Capitals count: "anna" to "Anna" is a change. No single field is to blame,
        // hence the null.
        if (Passes(
            ((first.Value, last.Value, mail.Value) == (CONTROLLER.ud_FirstName, CONTROLLER.ud_LastName, CONTROLLER.ud_email), "No changes are made.", null))
            && PassesNames(first, last, mail) && Passes((!IsMail(mail), "Please enter a valid email id.", mail)))
        {
            page.SendOnce(() => PHPManager.Instance.UpdateEditProfileInfotoServer(first.Value, last.Value, mail.Value), ShowSaved);
        }
    }

    private void ShowSaved()
    {
        PopupHandler.instance!.singleActionPopup.Show("Personal data updated successfully.", "OK");
        page.ShowPanels(UserAccountHandler.Account);
    }
}
