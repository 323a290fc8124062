/*
 * Turns an unlock or a favourite change into an attribution key and a number, and Send passes them
 * to the two analytics managers. The switch arms for the two named characters stand before the
 * general ones, so their own keys win.
 */
using Brenvale.Game.Kits;

namespace Brenvale.Game.Characters;

/// <summary>The analytics events of the characters. The two oldest characters have names and numbers of their own.</summary>
internal static class CharacterReports
{
    public static void Unlocked(CharacterEnum character, CharacterForm form)
    {
        var id = (int)character;
        // In general the number is the id plus 1000 for a first form and 2000 for a second: 12
        // gives 1012 or 2012. LILI's first form gets the key Role_lili_First; a form that is
        // neither drops the suffix.
        var (key, type) = (character, form) switch
        {
            (CharacterEnum.FLOWERFAIRY, CharacterForm.First) => ("role_fairy", id + 1),
            (CharacterEnum.FLOWERFAIRY, CharacterForm.Second) => ("role_fairyepic", id + 2),
            (CharacterEnum.PETRA, CharacterForm.First) => ("role_patra_princess", id),
            (CharacterEnum.PETRA, CharacterForm.Second) => ("role_patra_queen", id + 1),
            (_, CharacterForm.First) => ($"Role_{Name(character)}_{form}", id + 1000),
            (_, CharacterForm.Second) => ($"Role_{Name(character)}_{form}", id + 2000),
            _ => ($"Role_{Name(character)}", id + 1000),
        };
        Send(key, ThinkingEventKey.collect_role, type);
    }

    public static void HeadUnlocked(CharacterEnum character, bool isSecond)
    {
        // Frames add 3000 or 4000, which keeps them apart from the forms while ids stay below
        // 1000.
        var (key, type) = (character, isSecond) switch
        {
            (CharacterEnum.FLOWERFAIRY, false) => ("role_fairyframe", 1),
            (CharacterEnum.FLOWERFAIRY, true) => ("role_fairyepicframe", 2),
            (_, false) => ($"role_{Name(character)}_frame", (int)character + 3000),
            (_, true) => ($"role_{Name(character)}pic_frame", (int)character + 4000),
        };
        Send(key, ThinkingEventKey.collect_frame, type);
    }

    public static void Favourite(int type) => Send($"favorite_avatar_{type}", ThinkingEventKey.favorite_avatar_set, type);

    /// <summary>
    /// The invariant culture keeps the keys the same in every device language.
    /// </summary>
    private static string Name(CharacterEnum character) => character.ToString().ToLowerInvariant();

    private static void Send(string attributionKey, ThinkingEventKey key, int type)
    {
        OstrelMgr.Instance.SendAfData(attributionKey, "1");
        ThinkingMgr.Instance.Dispatch(key, type, 1);
    }
}
