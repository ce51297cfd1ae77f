using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Two players take turns at one machine. Each earns a coin and saves his squad, and what he has is told when it is on the disk.</summary>
internal sealed class SwitchingForever : Command
{
    public const string Word = "switch-forever";

    public static readonly string[] Players = ["ann", "bob"];

    public override string Usage => $"{Word} FOLDER            signs players in and out without end; \"kills\" ends it";

    public override int? Run(string[] words)
    {
        if (words.Length != 1)
        {
            return null;
        }
        using var session = new OnlineSession(words[0]);
        for (var turn = 0; ; turn++)
        {
            var name = Players[turn % Players.Length];
            session.SignIn(name);
            Wallet.Revise_Coins(Wallet.Earn, 1);
            Files.Write(OnlineSession.SquadFile, name);
            Console.WriteLine($"{name} {CONTROLLER.Coins}");
            session.SignOut();
        }
    }
}
