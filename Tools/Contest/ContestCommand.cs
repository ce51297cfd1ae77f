/*
 * Runs the contest server on this machine, with the port and the invented players taken from the
 * command line, until Enter is pressed.
 */
namespace Tools.Contest;

/// <summary>Serves the room contest on this machine until it is stopped.</summary>
internal sealed class ContestCommand : Command
{
    private const int UsualPort = 8000;

    public override string Usage =>
        "contest [--port N] [--company Steady,Late,Leaver,Babbler,Ghost]     serves the room contest to games whose settings name ws://127.0.0.1";

    public override int? Run(string[] words)
    {
        // The order of the list counts: a room invites its invented players by their place in it.
        using var server = new ContestServer(Number(words, "--port", UsualPort))
        {
            Company = [.. (Option(words, "--company") ?? "Steady,Late,Leaver,Babbler").Split(',').Select(Enum.Parse<Company>)],
        };
        Console.WriteLine($"Rooms are open at {server.Address}. Enter ends it.");
        Console.ReadLine();
        return 0;
    }
}
