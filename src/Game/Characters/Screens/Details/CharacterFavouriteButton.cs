using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Makes the shown character a favourite, or takes that back. It pulses now and then until it was used once.</summary>
public sealed class CharacterFavouriteButton : Component
{
    private const float FirstAlert = 1;
    private const float AlertEvery = 12;

    public SceneObject m_Favourite_True = null!;
    public SceneObject m_Favourtie_False = null!;
    public Text m_FavouriteStateTxt = null!;

    private CharactorData data = null!;

    private static CharactorDataManager Characters => CharactorDataManager.Instance;

    public void Show(CharactorData character)
    {
        data = character;
        m_Favourite_True.SetActive(data.IsFavourite());
        m_Favourtie_False.SetActive(!data.IsFavourite());
        m_FavouriteStateTxt.Text = Texts.Get(data.IsFavourite() ? TextId.CharacterFavourite : TextId.CharacterSetFavourite);
    }

    public void ClickSetFavouriteBtnClick()
    {
        var isWanted = !data.IsFavourite();
        if (isWanted && Characters.HadSetFavouriteCharactorCount >= Characters.MaxFavouriteCharactors)
        {
            HomeUi.Tell(Texts.Get(TextId.CharacterFavouritesFull));
            return;
        }

        Characters.SetCharactorIsFavouriteById(data.Id, isWanted);
        if (isWanted) Characters.SetLastFavouriteCharactorId(data.Id);
        Characters.HadShowSetFavouriteAlertAnim();
        CancelCalls(PlayAlertSetFavouriteAnimation);
        Show(data);
    }

    protected override void OnCreated()
    {
        if (!Characters.IsHadShowSetFavouriteAlertAnim()) CallLater(PlayAlertSetFavouriteAnimation, FirstAlert, every: AlertEvery);
    }

    private void PlayAlertSetFavouriteAnimation()
    {
        if (m_Favourtie_False.IsActive) m_Favourtie_False.Get<Tween>()!.Restart();
    }
}
