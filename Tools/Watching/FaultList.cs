namespace Tools.Watching;

/// <summary>Faults by their kind.</summary>
internal sealed class FaultList
{
    private readonly SortedDictionary<string, List<string>> kinds = [];

    public int Count => kinds.Values.Sum(static all => all.Count);

    /// <summary>A kind that is looked for is told also if it was never seen.</summary>
    public void Expect(string kind) => kinds.TryAdd(kind, []);

    public void Add(string kind, string what)
    {
        Expect(kind);
        kinds[kind].Add(what);
    }

    /// <param name="everyOne">Not only how often, but each time.</param>
    /// <param name="remark">What stands behind each number.</param>
    /// <param name="margin">What stands before each line.</param>
    public void Tell(bool everyOne, string remark = "", string margin = "")
    {
        foreach (var (kind, all) in kinds)
        {
            Console.WriteLine($"{margin}{kind}: {all.Count}{remark}");
            foreach (var one in everyOne ? all : [])
            {
                Console.WriteLine($"{margin}  {one}");
            }
        }
    }
}
