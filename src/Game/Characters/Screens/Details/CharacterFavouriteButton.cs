/*
 * Toggles the favourite mark of the shown character and draws the matching sign and text. Until
 * the button has been used with effect, a repeating call makes the empty sign pulse; the first
 * such click records that and cancels the call.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Makes the shown character a favourite, or takes that back. It pulses now and then until it was used once.</summary>
public sealed class CharacterFavouriteButton : Component
{
    private const float FirstAlert = 1;
    private const float AlertEvery = 12;

    public SceneObject FavouriteSign = null!;
    public SceneObject NoFavouriteSign = null!;
    public Text FavouriteStateTxt = null!;

    private CharacterData data = null!;

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Show(CharacterData character)
    {
        data = character;
        FavouriteSign.SetActive(data.IsFavourite());
        NoFavouriteSign.SetActive(!data.IsFavourite());
        FavouriteStateTxt.Text = Texts.Get(data.IsFavourite() ? TextId.CharacterFavourite : TextId.CharacterSetFavourite);
    }

    public void ClickSetFavouriteBtnClick()
    {
        var isWanted = !data.IsFavourite();
        // The limit applies only to adding: with 5 of 5 taken, a sixth is refused, yet removing
        // one still works. The early return also leaves the pulse running.
        if (isWanted && Characters.HadSetFavouriteCharacterCount >= Characters.MaxFavouriteCharacters)
        {
            HomeUi.Tell(Texts.Get(TextId.CharacterFavouritesFull));
            return;
        }

        Characters.SetCharacterIsFavouriteById(data.Id, isWanted);
        if (isWanted) Characters.SetLastFavouriteCharacterId(data.Id);
        Characters.HadShowSetFavouriteAlertAnim();
        CancelCalls(PlayAlertSetFavouriteAnimation);
        Show(data);
    }

    protected override void OnCreated()
    {
        // The first pulse comes after 1, the next ones every 12, so at 1, 13 and 25.
        if (!Characters.IsHadShowSetFavouriteAlertAnim()) CallLater(PlayAlertSetFavouriteAnimation, FirstAlert, every: AlertEvery);
    }

    private void PlayAlertSetFavouriteAnimation()
    {
        // The repeating call goes on while a favourite is shown, but does nothing then.
        if (NoFavouriteSign.IsActive) NoFavouriteSign.Get<Tween>()!.Restart();
    }
}
