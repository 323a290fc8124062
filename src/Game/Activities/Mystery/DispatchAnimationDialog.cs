using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The characters are on their way. After a moment, or a tap, it gives way to the result.</summary>
public sealed class DispatchAnimationDialog : DataPanelBase
{
    private const float Seconds = 2;

    private object? result;

    public override void Init(object? data) => result = data;

    public override void Reset() => CancelCalls();

    protected override void OnStart()
    {
        HomeUi.PlaySound("whoosh");
        CallLater(Close, Seconds);
    }

    private void Close()
    {
        CancelCalls();
        HomeUi.Close(GameState.DispatchAnimationDialog);
        UIManager.Instance.ShowUIWithInputData(GameState.MysteryDispatchResultRewardPanel, UIGroup.SECOND, result);
    }
}
