using Game;

namespace Tools.Matches;

/// <summary>Names players from the top of the list wherever the match asks for one.</summary>
internal static class Choosing
{
    public static void Answer(MatchPlay match)
    {
        Answer(match.BatsmanSelectionScript);
        Answer(match.BowlerSelectionScript);
    }

    private static void Answer(ChoicePage page)
    {
        if (!page.Owner.Visible)
        {
            return;
        }
        foreach (var row in page.rows)
        {
            if (!page.CanContinue && row.On)
            {
                row.Press();
            }
        }
        page.NavigateToNextPage();
    }
}
