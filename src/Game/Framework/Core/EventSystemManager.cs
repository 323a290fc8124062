using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The event bus between parts of the game that don't know each other.</summary>
public sealed class EventSystemManager : Component
{
    private readonly Dictionary<int, List<HandleEvent>> m_handles = [];
    private readonly List<(int Type, object? EventObject)> m_dispatchDatas = [];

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
    public void Dispatch(int type, object? eventObject = null) => m_dispatchDatas.Add((type, eventObject));

    public void OnUpdate()
    {
        for (var i = 0; i < m_dispatchDatas.Count; i++) DispatchNow(m_dispatchDatas[i].Type, m_dispatchDatas[i].EventObject);
        m_dispatchDatas.Clear();
    }
}
