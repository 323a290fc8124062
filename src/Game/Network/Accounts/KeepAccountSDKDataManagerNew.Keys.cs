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
    private Routine? _delteCoroutine;

    /// <summary>Removes the keys that activities need no more, once they name some.</summary>
    public void KeepAccountDeleteKey()
    {
        string[] keys =
        [
            .. ClimbTowerDiversifiedActivityManager.Instance.GetDeleteKeepAcountKeyList(),
            .. WorkShopManager.Instance.GetDeleteKeepAcountKeyList(),
            .. ClimbTowerAroundWorldActivityManager.Instance.GetDeleteKeepAcountKeyList(),
        ];
        if (keys.Length > 0) _delteCoroutine ??= StartRoutine(DeleteKeepAcountKey(keys));
    }

    /// <summary>A refused batch ends it for this run.</summary>
    private IEnumerator DeleteKeepAcountKey(string[] keys)
    {
        foreach (var batch in keys.Chunk(KeysAtOnce))
        {
            if (Service.DoOfflineOperationByList(batch).code != NetWorkErrorCode.OK) yield break;
            foreach (var key in batch) Store.RemoveKey(key);
            yield return Wait.Seconds(SecondsBetween);
        }

        _delteCoroutine = null;
    }
}
