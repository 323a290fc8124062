namespace Brenvale.Game.Characters;

/// <summary>Where the levels of the shown character's kit come from. Its input is the kit's id.</summary>
public sealed class CharacterHowToGetNeedKitDialog : HowToGetDialog
{
    protected override GameState State => GameState.CharacterHowToGetNeedKitDialog;

    public override void Init(object? data)
    {
        if (data is not int id || ShownCharacter is not { } character) return;
        if (PlayerDataManager.Instance.GetKitDataById((Kit)id) is { } kit)
        {
            IconImage.Owner.Get<CharacterPortrait>()!.Show($"kit_{(Kit)id}", $"{(Kit)id}");
            GoodsNameText.Text = Texts.Get(kit.KitNameID);
        }

        ShowWays(character.KitWays, character, WayOrigin.KitDialog);
    }
}
