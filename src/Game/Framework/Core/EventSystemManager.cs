using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The event bus between parts of the game that don't know each other.</summary>
public sealed class EventSystemManager : Component
{
    private readonly Dictionary<int, List<HandleEvent>> m_handles = [];
    private readonly Queue<(int Type, object? EventObject)> m_dispatchDatas = new();

    /// <summary>Adds a handler after the others; one that is added twice is called twice.</summary>
    public void RegisterEvent(int type, HandleEvent handle)
    {
        if (m_handles.TryGetValue(type, out var handles)) handles.Add(handle);
        else m_handles[type] = [handle];
    }

    public void UnRegisterEvent(int type, HandleEvent handle)
    {
        if (m_handles.TryGetValue(type, out var handles)) handles.Remove(handle);
    }

    /// <summary>
    /// Calls the handlers inside this call. One that is added meanwhile is called too; after one that removes itself, the next
    /// misses this event.
    /// </summary>
    public void DispatchNow(int type, object? eventObject = null)
    {
        if (!m_handles.TryGetValue(type, out var handles)) return;
        for (var i = 0; i < handles.Count; i++) handles[i](type, eventObject);
    }

    /// <summary>Delivers the event at the beginning of the next frame's work.</summary>
    public void Dispatch(int type, object? eventObject = null) => m_dispatchDatas.Enqueue((type, eventObject));

    /// <summary>Delivers what is queued, and what that causes. An event whose handler fails does not come again.</summary>
    public void OnUpdate()
    {
        while (m_dispatchDatas.TryDequeue(out var next)) DispatchNow(next.Type, next.EventObject);
    }
}
