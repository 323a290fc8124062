/*
 * Applies the rewards of one mail to the player's data. Apply sends each reward to Overwrite for a
 * repair mail, which sets values, or to Add for other mails, which raises them. Both paths share
 * SetGoods, which caps goods, and Store, which writes other keys. The receivers hear of stored
 * keys only, not of goods.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Progress;

/// <summary>Turns a mail that the server has confirmed into goods, characters and stored values.</summary>
internal static class MailGrants
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Each acts only on its own keys.</summary>
    private static List<IMailReceiver> Receivers => ActivityManagers.All<IMailReceiver>();

    public static void Apply(MessageItem mail) => mail.ItemRewards.ForEach(mail.IsRepair ? Overwrite : Add);

    private static void Add(MessageItemRewardData reward)
    {
        if (reward.IsGoods) AddGoods(reward);
        else if (reward.IsCharacter) AddCharacter(reward);
        else AddStored(reward);
    }

    private static void Overwrite(MessageItemRewardData reward)
    {
        if (reward.IsGoods)
        {
            // A count that is missing, zero or negative leaves the goods untouched, so a repair
            // can't set them to zero. The return still follows, which keeps a goods key out of the
            // stored values.
            if (reward is { Id: { } id, Number: > 0 and int count }) SetGoods((GoodsType)id, count);
            return;
        }

        Store(reward.Key, reward.Value);
        foreach (var receiver in Receivers) receiver.CoverData(reward.Key, reward.Value);
    }

    private static void AddGoods(MessageItemRewardData reward)
    {
        if (reward is not { Id: { } id, Number: > 0 and int count }) return;

        var type = (GoodsType)id;
        // The sum is made in long because two large ints could wrap to a negative number:
        // 2,000,000,000 + 2,000,000,000 doesn't fit an int. SetGoods then cuts it to the maximum,
        // and the events below read the capped amount back.
        SetGoods(type, (long)Player.GetGoods(type) + count);
        if (type == GoodsType.ChallengeStarLightUpCard)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_limitedchallenge_lightcard, 1, 2, Player.GetGoods(type));
        if (type == GoodsType.ChallengeStarTime)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_limitedchallenge_time, 3, -1, Player.GetGoods(type), -1);
    }

    private static void AddCharacter(MessageItemRewardData reward)
    {
        // For a character the number is not a count but the form to unlock, so 0 is valid here.
        if (reward is not { Id: { } id, Number: (0 or 1) and int number }) return;

        var form = (CharacterForm)number;
        if (CharacterDataManager.Instance.GetCharacterDataById(id) is not { } data || data.IsUnlockedByLevel(form)) return;
        if (form == CharacterForm.Second && !data.IsLevelCharacter) return;
        data.AvatarUnlockList.Insert(form == CharacterForm.First ? 0 : data.AvatarUnlockList.Count, form);
        CharacterDataManager.Instance.UnlockCharacterById(id);
    }

    private static void AddStored(MessageItemRewardData reward)
    {
        if (reward.Number is > 0 and int count)
        {
            // StartOf is 0 unless a receiver overrides it, so the sum is the start value of the
            // feature that knows the key. If that is 5 and nothing is stored, a reward of 3 is
            // added to 5.
            var held = new StoredInt(reward.Key, fallback: Receivers.Sum(receiver => receiver.StartOf(reward.Key))).Value;
            Store(reward.Key, $"{Player.SafeAdd(held, count, Player.GetMaxGoods(GoodsType.Coin))}");
        }

        // Receivers are told even when the value isn't a positive number and nothing was stored,
        // so they can handle other formats themselves.
        foreach (var receiver in Receivers) receiver.AddData(reward.Key, reward.Value);
    }

    private static void SetGoods(GoodsType type, long total)
    {
        var scene = type switch
        {
            GoodsType.Diamond => (int)ThinkingDiamondsProductScene.Diamonds_MessageBox,
            GoodsType.Coin => (int)ThinkingCoinsProductScene.Coins_MessageBox,
            _ => 0,
        };
        Player.SetGoods(type, (int)Math.Min(total, Player.GetMaxGoods(type)), scene);
    }

    /// <summary>
    /// The write comes first, because the two refreshes get only the key and not the new value.
    /// </summary>
    private static void Store(string key, string value)
    {
        new StoredText(key).Value = value;
        Player.RefreshGoods(key);
        AntiCheatingManager.Instance.Refresh(key);
    }
}
