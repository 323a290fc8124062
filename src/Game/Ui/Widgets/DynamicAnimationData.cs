using System.Numerics;

namespace Brenvale.Game.Ui;

/// <summary>What a timed notice shows, and for how long. All times are seconds.</summary>
public sealed class DynamicAnimationData
{
    public float durationTime;
    public float startDelayTime;

    /// <summary>From the end of the notice to that of its panel.</summary>
    public float closeDelayTime;

    /// <summary>Runs when the notice is over, or when there is none to show.</summary>
    public Action? endAcition;
    public Action? startAcition;

    /// <summary>The notice's template, such as "prefab/UI/DynamicAnimations/VipTime_fx".</summary>
    public string animationPrefabPath = "";

    /// <summary>The text to show.</summary>
    public string changeData = "";

    /// <summary>Where the notice stands, from the middle of the screen.</summary>
    public Vector3 startrPosition;
    public ShowType showType;
}
