using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The road: sends carts up it and pairs the cards that were turned over.</summary>
public sealed class CouplecardMapController : Component
{
    private readonly List<BaseVehicle> vehicles = [];
    private readonly List<BaseCard> openCards = [];
    private float speed;
    private float sinceLast;
    private int next;
    private int lane;
    private bool isOver;

    /// <summary>Every cart is a copy of it.</summary>
    public BaseVehicle Cart = null!;

    /// <summary>A cart whose middle gets here ends the round.</summary>
    public UiRect DeathLine = null!;

    /// <summary>Where the carts start, from the middle of the road.</summary>
    public float[] Lanes = [-215, 0, 215];

    /// <summary>Where empty carts stand, from the middle of the road.</summary>
    public float Side = 322;

    /// <summary>Asks whether cards can be turned over now.</summary>
    public Func<bool> MayOpen { get; set; } = () => true;

    /// <summary>All pairs were made, or a cart with cards has reached the end of the road.</summary>
    public Signal<CouplecardResult> Ended { get; } = new();

    public IEnumerable<BaseCard> Cards => vehicles.SelectMany(vehicle => vehicle.Cards);

    private static CouplecardGameDataModule Game => CouplecardGameDataModule.Instance;

    private float Start => Rect!.Area.Min.Y - Cart.Rect!.Height / 2;

    public void StartGame()
    {
        var difficulty = Game.DifficultyData;
        speed = (DeathLine.Owner.LocalPosition.Y - Start) * difficulty.ScreenTopMultipleu
            / (2 * difficulty.RandomCoupleGroup * difficulty.Interval);
        SendCard();
    }

    /// <summary>A card that is still turning over counts for nothing any more.</summary>
    public void EndGame() => isOver = true;

    /// <param name="seconds">Of the game's own time.</param>
    public void Step(float seconds)
    {
        foreach (var vehicle in vehicles) vehicle.Move(speed * seconds);
        var end = DeathLine.Owner.LocalPosition.Y;
        if (vehicles.Find(vehicle => !vehicle.IsDone && vehicle.Owner.LocalPosition.Y >= end).OrNone() is { } first)
        {
            first.Crash();
            Ended.Raise(CouplecardResult.Failure);
            return;
        }

        sinceLast += seconds;
        if (sinceLast >= Game.DifficultyData.Interval) SendCard();
    }

    /// <summary>The whole card is on the road.</summary>
    public bool IsInSight(BaseCard card) =>
        vehicles.Exists(cart => cart.Cards.Contains(card) && cart.Owner.LocalPosition.Y > Start + cart.Rect!.Height);

    private void SendCard()
    {
        const int mostCards = 4;
        sinceLast = 0;
        if (next >= Game.CardDatas.Count && Game.ModeType == CouplecardModeType.Unlimited) next = 0;
        var random = App.Current.Rng;
        var rows = Game.CardDatas.Skip(next).Take(random.Range(1, mostCards + 1)).ToList();
        if (rows.Count == 0) return;

        next += rows.Count;
        lane = (lane + random.Range(1, Lanes.Length)) % Lanes.Length;
        Add(rows);
    }

    private void Add(List<Couplecard_Assets> rows)
    {
        var vehicle = Cart.Owner.Copy(Owner).Get<BaseVehicle>()!;
        vehicle.Owner.SetActive(true);
        vehicle.Owner.LocalPosition = new Vector3(Lanes[lane], Start, 0);
        vehicle.SetData(rows);
        foreach (var card in vehicle.Cards)
        {
            card.Tapped.Add(tapped =>
            {
                if (MayOpen()) Open(tapped);
            });
            card.Opened.Add(CheckOpenCards);
        }

        vehicles.Add(vehicle);
    }

    /// <summary>Turns a card over; the player's guide does so, too.</summary>
    internal void Open(BaseCard card)
    {
        if (card.Current != BaseCard.State.Null) return;
        openCards.Add(card);
        card.Open();
    }

    /// <summary>Compares the cards that were turned over, two and two in their order.</summary>
    private void CheckOpenCards()
    {
        if (isOver) return;

        var couples = openCards.Chunk(2).Where(two => two.Length == 2 && Array.TrueForAll(two, IsOpen)).ToList();
        var (pairs, others) = (couples.FindAll(two => two[0].CardData.Id == two[1].CardData.Id), new List<BaseCard>());
        foreach (var two in couples)
        {
            openCards.RemoveAll(two.Contains);
            if (!pairs.Contains(two)) others.AddRange(two);
        }

        others.ForEach(card => card.Close());
        if (pairs.Count == 0) return;

        foreach (var card in pairs.SelectMany(two => two)) card.Couple();
        HomeUi.PlaySound("card_match");
        Game.AddCouple(pairs.ConvertAll(two => two[0].CardData.Id));
        foreach (var vehicle in vehicles.Where(IsEmpty)) vehicle.Leave(vehicle.Owner.LocalPosition.X < 0 ? -Side : Side);
        if (Game.IsAllPairedSuccessfully) Ended.Raise(CouplecardResult.Success);
    }

    private static bool IsOpen(BaseCard card) => card.Current == BaseCard.State.OpenFinished;

    private static bool IsEmpty(BaseVehicle vehicle) =>
        !vehicle.IsDone && vehicle.Cards.All(card => card.Current == BaseCard.State.Couple);
}
