using Game;

namespace Tools.Ledger;

/// <summary>A way to the service of this program on which requests get lost now and then, and answers too.</summary>
internal sealed class LosingWay() : DelegatingHandler(new LocalService())
{
    /// <summary>Each of these gets lost by turns that no order of play can keep step with: a sign-out needs many whole ones in a row.</summary>
    private const double RequestLost = .07, AnswerLost = .1, GoldenPart = .61803398875;

    private int sent;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var luck = Interlocked.Increment(ref sent) * GoldenPart % 1;
        if (luck < RequestLost)
        {
            throw new HttpRequestException("The request was lost.");
        }
        var answer = await base.SendAsync(request, cancellationToken);
        return luck > 1 - AnswerLost ? throw new HttpRequestException("The answer was lost.") : answer;
    }
}
