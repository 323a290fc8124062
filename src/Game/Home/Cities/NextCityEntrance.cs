using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Leads to the city that can be opened now, whose header is often far below the cards in sight.</summary>
public sealed class NextCityEntrance : ActivityEnterBase
{
    public SceneObject RedPointObj = null!;

    public override bool IsShow()
    {
        Owner.SetActive(FirstWorldLocks.CanOpenNext);
        RedPointObj.SetActive(PlayerDataManager.Instance.CurrentTheTicketCount > 0 && FirstWorldLocks.HasPhotosFor(FirstWorldLocks.Next));
        return Owner.ActiveSelf;
    }

    public void OnEnterClick() => HomeUi.Find<MainPanel>(GameState.MainUI).OrNone()?.ShowCity(FirstWorldLocks.Next);

    protected override void OnCreated() => this.Listen(PlayerDataManager.Instance.LevelLocksChanged, () => IsShow());
}
