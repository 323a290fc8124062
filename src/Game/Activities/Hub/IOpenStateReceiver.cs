using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A manager that takes its record of the open-state message. It is found by itself, through its static Instance.</summary>
public interface IOpenStateReceiver
{
    ActivityOpenStateType OpenStateType { get; }

    /// <summary>The id under which the server is asked for it.</summary>
    int ActivityId => OpenStateRequest.DefaultIdOf(OpenStateType);

    /// <summary>Why the end of a round pays goods, for the reports.</summary>
    GoodsScenes? PayoutScenes => null;

    /// <summary>Adds what the server must know of this activity.</summary>
    void FillOpenStateRequest(OverAllActivityOpenStateReqData request)
    {
    }

    /// <summary>The goods that a round has paid are there already.</summary>
    void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record);
}
