using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Keeps the cloud save small: what activities stored in earlier seasons is taken out.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    private const int KeysAtOnce = 50;
    private const float SecondsBetween = 0.1f;
    private Routine? deleteCoroutine;

    /// <summary>Removes the keys that activities need no more, once they name some.</summary>
    public void KeepAccountDeleteKey()
    {
        string[] keys =
        [
            .. ClimbTowerDiversifiedActivityManager.Instance.GetDeleteKeepAccountKeyList(),
            .. WorkShopManager.Instance.GetDeleteKeepAccountKeyList(),
            .. ClimbTowerAroundWorldActivityManager.Instance.GetDeleteKeepAccountKeyList(),
        ];
        if (keys.Length > 0) deleteCoroutine ??= StartRoutine(DeleteKeepAccountKey(keys));
    }

    /// <summary>A refused batch ends it for this run.</summary>
    private IEnumerator DeleteKeepAccountKey(string[] keys)
    {
        foreach (var batch in keys.Chunk(KeysAtOnce))
        {
            if (Service.DoOfflineOperationByList(batch).Code != NetWorkErrorCode.OK) yield break;
            foreach (var key in batch) Store.RemoveKey(key);
            yield return Wait.Seconds(SecondsBetween);
        }

        deleteCoroutine = null;
    }
}
