/*
 * Reads the agreed names from a text file and requires each to be the name of some type or member,
 * private ones included, in the game's assembly.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Others look for these names in this code, whatever it does with them.</summary>
public sealed class AgreedNameTests
{
    [Fact]
    public void Every_name_that_was_agreed_on_still_stands_in_the_code()
    {
        const BindingFlags all = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
        // Generic types carry a backtick and a count after their names, which is cut off here.
        var names = typeof(GroundPlay).Assembly.GetTypes().SelectMany(static type => type.GetMembers(all).Append(type))
            .Select(static member => member.Name.Split('`')[0]).ToHashSet();
        Assert.DoesNotContain(File.ReadLines(Path.Combine(Here(), "../../docs/agreed-names.txt")), name => !names.Contains(name));
    }

    /// <summary>
    /// The compiler fills in this source file's path.
    /// </summary>
    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
