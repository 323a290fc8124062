using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>Asks the server to unlock a city of the first world, once at a time.</summary>
public sealed class CityUnlockRequest : Component
{
    private const int FirstWorld = 1;
    public const string RequestedKey = "requestedUnlockCity";

    private City city;
    private Action? onUnlocked;

    /// <summary>The city was asked for before. If that reply got lost, the photos are gone and the server takes no more.</summary>
    public static bool MayBePaid(City city) => UserDataManager.Instance.GetInt(RequestedKey, 0, KeyStore.Account) == (int)city;

    public void Send(City wanted, Action unlocked)
    {
        if (SecondWorldManager.Instance.IsUnlockingCity) return;
        (city, onUnlocked) = (wanted, unlocked);
        UserDataManager.Instance.SetInt(RequestedKey, (int)city, KeyStore.Account);
        SecondWorldManager.Instance.SendUnlockSecondWorldCity(FirstWorld, (int)city);
    }

    protected override void OnCreated() =>
        this.Listen(SecondWorldManager.Instance.CityUnlockAnswered, OnReply);

    private void OnReply(RemoteCallBackState state, UnlockSecondCityData? reply)
    {
        if (state == RemoteCallBackState.SUCCESS) onUnlocked?.Invoke();
    }
}
