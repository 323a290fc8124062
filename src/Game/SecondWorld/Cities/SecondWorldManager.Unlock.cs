using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The message that unlocks a city of either world.</summary>
public sealed partial class SecondWorldManager
{
    private const int SecondWorldCity = 2;
    private const int TooFewPhotos = 248;

    public Signal<RemoteCallBackState, UnlockSecondCityData?> CityUnlockAnswered { get; } = new();
    public Signal<RemoteCallBackState, UnlockSecondCityData?> FirstCityUnlockAnswered { get; } = new();
    public City CurCityIdWantUnlock;

    /// <summary>True while the message is on its way.</summary>
    public bool IsUnlockingCity { get; private set; }

    /// <param name="type">1 for a city of the first world, 2 for one of the second.</param>
    /// <summary>Without an answer, the player is asked to try again.</summary>
    public void SendUnlockSecondWorldCity(int type, int cityId)
    {
        IsUnlockingCity = true;
        var request = new ReqUnlockSecondCity { type = type, cityId = cityId };
        NetWorkManager.Instance.Send<UnlockSecondCityData>(NetMessageId.WORLD2_UNLOCK_CITY, request, reply => OnReply(request, reply), new()
        {
            AlertWithoutNetwork = true,
            AlertOnFailure = false,
            OfferRetry = true,
        });
    }

    /// <summary>Opens a city of the first world by the message that only knows those.</summary>
    public void SendUnlockNormalCity(int cityId, SendOptions options) => NetWorkManager.Instance.Send<UnlockSecondCityData>(
        NetMessageId.WORLD2_UNLOCK_NORMAL_CITY, new ReqUnlockSecondCity { cityId = cityId },
        reply => FirstCityUnlockAnswered.Raise(reply.State, reply.Data), options);

    private void OnReply(ReqUnlockSecondCity request, NetReply<UnlockSecondCityData> reply)
    {
        IsUnlockingCity = false;
        if (reply.Failure == NetFailure.NoNetwork) return;
        if (reply.Code == TooFewPhotos)
        {
            UIManager.Instance.ShowDialog(new(Texts.Get(TextId.CityPhotosShort)));
            return;
        }

        if (reply.IsRefused)
        {
            if (request.type == SecondWorldCity) ExplainRefusal((City)request.cityId);
            else RequestDialogs.AskToRetry(TextId.RequestFailed, () => SendUnlockSecondWorldCity(request.type, request.cityId));
            return;
        }

        if (reply.IsOk) PlayerDataManager.Instance.SetLastUnlockCityId(reply.Data.cityId);
        CityUnlockAnswered.Raise(reply.State, reply.IsOk ? reply.Data : null);
    }

    /// <summary>The game took a condition for met that the server has not counted; the new list shows which.</summary>
    private void ExplainRefusal(City city)
    {
        SendGetCityListReq(SendOptions.Silent);
        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.CityConditionsOpen, CityLook.NameOf(city))));
    }
}
