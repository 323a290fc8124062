using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The usual entrance: shown while its feature is open, with a red dot, and a tap opens one panel.</summary>
public abstract class FeatureEntrance : ActivityEnterBase
{
    public RedDot RedPointObj = null!;

    protected abstract GameState Panel { get; }

    protected virtual bool IsOpen => true;

    protected virtual bool HasRedPoint => false;

    /// <summary>Whether the red dot stands for something to collect.</summary>
    protected virtual bool IsPrizeWaiting => HasRedPoint;

    /// <summary>The finished models before which it stays hidden, so that a new player finds one thing after the other.</summary>
    protected virtual int ModelsNeeded => OfferPacing.ModelsOfNewPlayers;

    /// <summary>What makes the entrance refresh itself, also while it is hidden.</summary>
    protected virtual IEnumerable<Signal> Changes => [];

    public sealed override bool IsShow()
    {
        OnRefresh();
        return Owner.ActiveSelf;
    }

    public virtual void OnRefresh()
    {
        RedPointObj.Show(HasRedPoint, IsPrizeWaiting);
        Owner.SetActive(IsOpen && PlayerDataManager.Instance.FinishLevelNum >= ModelsNeeded);
    }

    public virtual void OnEnterClick() => UIManager.Instance.ShowUI(Panel);

    protected override void OnCreated()
    {
        foreach (var change in Changes) this.Listen(change, OnRefresh);
    }
}
