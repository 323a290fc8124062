using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Passes pointer events on to what lies behind an object.</summary>
public static class EventSystemExtension
{
    /// <summary>
    /// Runs one kind of handler, <typeparamref name="T"/>, on the objects behind <paramref name="from"/>, front first, and gives
    /// the last one that had it.
    /// </summary>
    /// <param name="to">The only one that may get the event, touched itself or by something inside it.</param>
    /// <param name="count">How many may get it.</param>
    public static SceneObject? PropagateEvent<T>(
        this PointerEvents es, PointerEvent eventData, SceneObject from, SceneObject? to = null, int count = 1)
        where T : class, IPointerHandler<T>
    {
        var hits = new List<SceneObject>();
        es.FindHits(eventData.Position, hits);
        var behind = hits.LastIndexOf(from) + 1;
        if (behind == 0) return null;
        if (to != null)
            return count > 0 && hits.Skip(behind).Any(hit => hit == to || hit.IsBelow(to)) && es.Send<T>(to, eventData) ? to : null;

        SceneObject? last = null;
        for (var i = behind; i < hits.Count && count > 0; i++)
        {
            if (!es.Send<T>(hits[i], eventData)) continue;
            last = hits[i];
            count--;
        }

        return last;
    }
}
