using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Takes over the house at login, so that it can stand behind the home screens at once.</summary>
public sealed class SmallHouseLoginShare : ILoginShare
{
    public void Receive(GoodsSynInitSubData state) => SmallHouseManager.Instance.AdoptLogin(state.curSkyRoom, state.lookRoomId);
}
