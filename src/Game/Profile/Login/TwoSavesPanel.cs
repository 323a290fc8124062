using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Profile;

/// <summary>Shows the device's save and the account's side by side, and marks the one that is further on.</summary>
public abstract class TwoSavesPanel : Component
{
    public SaveSummary Local = null!;
    public SaveSummary Cloud = null!;

    protected static KeepAccountSDKDataManagerNew? Account => KeepAccountSDKDataManagerNew.Instance;

    protected static bool IsPhoneChannel => CNChannelTools.Instance.IsPhoneLoginChannel();

    protected override void OnStart()
    {
        var (differ, isCloudNewer) = (Account.OrNone()?.IsCloudEqualLocal() == false, Account.OrNone()?.IsCloudNewLocal() == true);
        Local.Show(Account.OrNone()?.GetLocalData() ?? new(), differ && !isCloudNewer);
        Cloud.Show(Account.OrNone()?.GetCloudData() ?? new(), differ && isCloudNewer);
        if (IsPhoneChannel) Cloud.SideTitle.Text = Texts.Get(TextId.SaveOfAccount);
    }
}
