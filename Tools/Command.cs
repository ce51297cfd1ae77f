using System.Globalization;
using System.Numerics;

namespace Tools;

/// <summary>One word of the tools' command line. Every class of this kind is found by itself.</summary>
internal abstract class Command
{
    /// <summary>The command as it is written, and what it does after two blanks or more.</summary>
    public abstract string Usage { get; }

    public string Name => Usage.Split(' ')[0];

    /// <summary>Does it and gives the exit code; null where the words after the command are not understood.</summary>
    public abstract int? Run(string[] words);

    /// <summary>The word after an option such as "--seconds".</summary>
    internal static string? Option(string[] words, string name) => words.SkipWhile(word => word != name).Skip(1).FirstOrDefault();

    /// <summary>The number after an option, or the usual one.</summary>
    internal static T Number<T>(string[] words, string name, T usual)
        where T : INumber<T> => Option(words, name) is { } written ? T.Parse(written, CultureInfo.InvariantCulture) : usual;
}
