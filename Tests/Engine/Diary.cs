/*
 * Components that write down when their timed methods run, for tests of Run, After, Halt and
 * Cancel. Diary starts and stops its methods by name, and TwinDiary overrides two of them.
 */
namespace Tests;

/// <summary>Writes down which of its methods run.</summary>
internal class Diary : Component
{
    public List<string> Lines { get; } = [];

    public virtual void Note() => Lines.Add("note");

    public virtual IEnumerator<Wait> Blink()
    {
        Lines.Add("blink");
        yield return .2f;
        // Starts itself again, so it blinks until it is halted.
        Run(Blink);
    }

    public IEnumerator<Wait> RealSecond()
    {
        yield return new Wait(1, Real: true);
        Lines.Add("a second");
    }

    public void StartBase()
    {
        // Blink and Note are virtual: in a TwinDiary these start the overrides, and StopBase must
        // find those.
        Run(Blink);
        After(.1f, Note);
    }

    public void StopBase()
    {
        Halt(Blink);
        Cancel(Note);
    }
}

internal sealed class TwinDiary : Diary
{
    public override IEnumerator<Wait> Blink()
    {
        Lines.Add("twin blink");
        yield return 1;
        Lines.Add("twin opens");
    }

    public override void Note() => Lines.Add("twin note");
}
