using System.Text.Json.Nodes;

namespace Game;

/// <summary>Makes accounts and opens them.</summary>
internal static class AccountDesk
{
    private const string ServerBusy = "0", WrongPassword = "2", UnknownMail = "3", KnownMail = "2", BadInput = "0", GuestName = "GUEST";

    /// <summary>A password that was sent opens the account for so long.</summary>
    private static readonly TimeSpan sentPasswordLasts = TimeSpan.FromHours(1);

    public static readonly Answer[] Answers =
    [
        new("getuserid", "getuid", SignIn),
        new("createuser", "createuid", SignUp),
        // Accounts of other makers cannot be asked for here: whoever comes with one fills in the form.
        new("getusertype", "getutype", (_, _) => Answer.Success(("usertype", "1"))),
        new("update_profile", "updateprofile", UpdateProfile),
        new("forgot", "forgot", SendPassword),
        Answer.For("registeruserdevice", "registeruserdevice", (_, _) => Answer.Status("1")),
    ];

    private static JsonObject SignIn(AccountBook book, ServiceForm form)
    {
        if (form["type"] == "gu")
        {
            var known = book.FindGuest(form["deviceid"]);
            var guest = known ?? new Account { Id = Guid.NewGuid().ToString("N"), Device = form["deviceid"], Name = GuestName };
            return book.Save(guest) ? Welcome(guest, isNew: known is null) : Answer.Status(ServerBusy);
        }
        if (book.FindByMail(form["email"]) is not { } account)
        {
            return Answer.Status(UnknownMail);
        }
        var isSent = DateTime.UtcNow < account.SentPasswordEnds && Passwords.Fits(form["password"], account.SentPassword);
        if (!isSent && !Passwords.Fits(form["password"], account.Password))
        {
            return Answer.Status(WrongPassword);
        }
        if (isSent)
        {
            (account.Password, account.SentPassword) = (account.SentPassword, "");
        }
        return book.Save(account) ? Welcome(account, isNew: false) : Answer.Status(ServerBusy);
    }

    /// <summary>A guest who signs up keeps all that is his.</summary>
    private static JsonObject SignUp(AccountBook book, ServiceForm form)
    {
        if (form["email"].Length == 0 || form["password"].Length == 0)
        {
            return Answer.Status(ServerBusy);
        }
        var guest = book.Find(form["guest"]) is { IsGuest: true } his ? his : null;
        if (book.FindByMail(form["email"]) is { } known)
        {
            // Whoever has not heard that he has it may ask again: nothing was told of it yet, or he still calls himself its guest.
            if ((known.Reports.Count > 0 && known.Id != form["guest"]) || !Passwords.Fits(form["password"], known.Password))
            {
                return Answer.Status(KnownMail);
            }
            if (guest is null)
            {
                return Welcome(known, isNew: true);
            }
            // The player has played on as a guest since, and what he has is there. The empty one is for the machine's next guest.
            if (!book.Save(new() { Id = known.Id, Device = known.Device, Name = GuestName }))
            {
                return Answer.Status(ServerBusy);
            }
        }
        var account = guest ?? new Account { Id = Guid.NewGuid().ToString("N"), Device = form["deviceid"] };
        (account.Name, account.FirstName, account.LastName) = (form["username"], form["firstname"], form["lastname"]);
        (account.Email, account.Picture, account.Password) = (form["email"], form["imageurl"], Passwords.Seal(form["password"]));
        return book.Save(account) ? Welcome(account, isNew: true) : Answer.Status(ServerBusy);
    }

    private static JsonObject UpdateProfile(AccountBook book, ServiceForm form)
    {
        if (book.Find(form["uid"]) is not { IsGuest: false } account || form["email"].Length == 0)
        {
            return Answer.Status(BadInput);
        }
        if (book.FindByMail(form["email"]) is { } other && other != account)
        {
            return Answer.Status(KnownMail);
        }
        account.Name = form["firstname"];
        account.FirstName = form["firstname"];
        account.LastName = form["lastname"];
        account.Email = form["email"];
        return Answer.Status(book.Save(account) ? "1" : BadInput);
    }

    /// <summary>The old password stays good: whoever asks for a new one may be somebody else.</summary>
    private static JsonObject SendPassword(AccountBook book, ServiceForm form)
    {
        if (book.FindByMail(form["email"]) is not { } account)
        {
            return Answer.Status(form["email"].Length == 0 ? BadInput : "2");
        }
        var password = Passwords.MakeOne();
        (account.SentPassword, account.SentPasswordEnds) = (Passwords.Seal(password), DateTime.UtcNow + sentPasswordLasts);
        if (!book.Save(account))
        {
            return Answer.Status(BadInput);
        }
        Mailbox.Put(form["email"], $"Hello {account.FirstName}, this password opens your account within the next hour: {password}");
        return Answer.Status("1");
    }

    private static JsonObject Welcome(Account account, bool isNew) => Answer.Success(
        ("userid", account.Id), ("usertype", isNew ? "1" : "0"), ("uname", account.Name), ("firstname", account.FirstName),
        ("lastname", account.LastName), ("email", account.Email), ("imageurl", account.Picture));
}
