using Game;

namespace Tools.Ledger;

/// <summary>A way to the service of this program on which requests get lost now and then, and answers too.</summary>
internal sealed class LosingWay() : DelegatingHandler(new LocalService())
{
    private const int RequestLost = 7, AnswerLost = 5;

    private int sent;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var number = Interlocked.Increment(ref sent);
        if (number % RequestLost == 0)
        {
            throw new HttpRequestException("The request was lost.");
        }
        var answer = await base.SendAsync(request, cancellationToken);
        return number % AnswerLost == 0 ? throw new HttpRequestException("The answer was lost.") : answer;
    }
}
