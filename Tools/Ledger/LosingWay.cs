using Engine;
using Game;

namespace Tools.Ledger;

/// <summary>A way to the service of this program on which requests get lost now and then, and answers too.</summary>
internal sealed class LosingWay(Draws luck) : DelegatingHandler(new LocalService())
{
    /// <summary>Of a hundred. A sign-out needs many whole ones in a row.</summary>
    private const int RequestsLost = 7, AnswersLost = 10;

    /// <summary>Nobody hears any more whether what he has asked for was done.</summary>
    public bool IsCut { get; set; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var fate = Draw();
        if (fate < RequestsLost)
        {
            throw new HttpRequestException("The request was lost.");
        }
        var answer = await base.SendAsync(request, cancellationToken);
        return IsCut || fate >= 100 - AnswersLost ? throw new HttpRequestException("The answer was lost.") : answer;
    }

    /// <summary>Some requests are under way at the same time.</summary>
    private int Draw()
    {
        lock (luck)
        {
            return luck.Below(0, 100);
        }
    }
}
