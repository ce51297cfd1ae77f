namespace Game;

/// <summary>One of two answers at the toss.</summary>
/// <param name="Picture">In the colours of a lit slab, or of a dark one.</param>
internal sealed record TossAnswer(string Word, Func<bool, Widget> Picture, Action Chosen);
