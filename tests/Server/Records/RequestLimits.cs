using System.Globalization;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>Finds the least counts with which a request still does the same: what must have been reached, bought or left.</summary>
internal sealed class RequestLimits(RequestWalk walk)
{
    private const int Most = 4;
    private const string Separator = "; ";
    private static readonly string exception = $"refused {NetWorkErrorCode.SERVER_ERROR}";

    /// <param name="record">What the record says, such as "Tower_Token 40: refused 30", or null for a request that is new there.</param>
    /// <returns>Each count with what one less brings.</returns>
    public async Task<string> Of(RequestCase request, RequestOutcome first, string? record)
    {
        var text = record is null ? "" : await Try(request, first, Parse(record));
        return text != record && RecordFile.IsWriting ? await Try(request, first, await Search(request, first)) : text;
    }

    private async Task<string> Try(RequestCase request, RequestOutcome first, List<(string Name, int Least)> limits)
    {
        var texts = new List<string>();
        foreach (var (name, least) in limits)
        {
            var (below, at) = (await Send(request, (name, least - 1)), await Send(request, (name, least)));
            texts.Add($"{name} {least}: {below}{(at == first.Change ? "" : $", then {at}")}");
        }

        return string.Join(Separator, texts);
    }

    private static List<(string Name, int Least)> Parse(string record) =>
    [
        .. from limit in record.Split(Separator, StringSplitOptions.RemoveEmptyEntries)
        let count = limit.Split(": ")[0]
        let space = count.LastIndexOf(' ')
        select (count[..space], int.Parse(count[space..], CultureInfo.InvariantCulture)),
    ];

    private async Task<List<(string Name, int Least)>> Search(RequestCase request, RequestOutcome first)
    {
        await walk.Prepare(request);
        var price = first.Goods.Where(goods => goods.Value < 0).Select(goods => $"{goods.Key}");
        var limits = new List<(string Name, int Least)>();
        await Divide([.. walk.Numbers.Read().Where(number => number.Value > 0 && !price.Contains(number.Key))]);
        walk.ForgetErrors();
        return limits;

        // Most counts mean nothing to a request, so they are left out in large groups.
        async Task Divide(List<KeyValuePair<string, int>> numbers)
        {
            if (numbers.Count == 0 || limits.Count == Most) return;
            if (await Send(request, [.. numbers.Select(number => (number.Key, 0))]) == first.Change) return;
            if (numbers.Count == 1)
            {
                if (await FindLeast(numbers[0].Key, numbers[0].Value) is { } least) limits.Add((numbers[0].Key, least));
                return;
            }

            await Divide(numbers[..(numbers.Count / 2)]);
            await Divide(numbers[(numbers.Count / 2)..]);
        }

        // A number for which one more matters too is the name of something.
        async Task<int?> FindLeast(string name, int value)
        {
            if (await Send(request, (name, value + 1)) != first.Change) return null;

            var (tooFew, enough) = (0, value);
            while (enough - tooFew > 1)
            {
                var middle = (tooFew + enough) / 2;
                if (await Send(request, (name, middle)) == first.Change) enough = middle;
                else tooFew = middle;
            }

            // Some numbers can't be lower beside the others.
            return await Send(request, (name, tooFew)) == exception ? null : enough;
        }
    }

    private async Task<string> Send(RequestCase request, params (string Name, int Value)[] numbers)
    {
        await walk.Prepare(request);
        foreach (var (name, value) in numbers) walk.Numbers.Set(name, value);
        return (await walk.Send(request)).Change;
    }
}
