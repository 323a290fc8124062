using System.Numerics;

namespace Brenvale.Game.Ui;

/// <summary>What a timed notice shows, and for how long. All times are seconds.</summary>
public sealed class DynamicAnimationData
{
    public float DurationTime;
    public float StartDelayTime;

    /// <summary>From the end of the notice to that of its panel.</summary>
    public float CloseDelayTime;

    /// <summary>Runs when the notice is over, or when there is none to show.</summary>
    public Action? EndAction;
    public Action? StartAction;

    /// <summary>The notice's template, such as "prefab/UI/DynamicAnimations/VipTime_fx".</summary>
    public string AnimationPrefabPath = "";

    /// <summary>The text to show.</summary>
    public string ChangeData = "";

    /// <summary>Where the notice stands, from the middle of the screen.</summary>
    public Vector3 StartPosition;
    public ShowType ShowType;
}
