/*
 * Runs the pets' side of the home: who sits where, the tokens they find, the special events and
 * the gifts. Creating an instance first counts every place's search up to now, so all methods and
 * lists work with current tokens. Places and visits live in the home's state and are stored by
 * Home.Keep, while the daily limits on gifts and events are kept in allowances of their own.
 * Tokens from collecting, events and gifts all go through Home.AddTokens, which also raises the
 * home's experience.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The pets at home: their places, what they find, and their gifts.</summary>
internal sealed class HomePets
{
    private const string GiftsName = "petHome/gifts";
    private const string FirstPetMark = "petHome/first-pet";

    private readonly Home home;
    private readonly DailyAllowance gifts;

    public HomePets(Home home)
    {
        (this.home, gifts) = (home, new DailyAllowance(home.Player, GiftsName));
        // This must come before any change of seats, since the time gone by is credited at the
        // output of the pet that sits there now.
        foreach (var row in Design.Places)
        {
            var place = PlaceOf(row.Id);
            place.CountedUntil = Player.Past(place.CountedUntil);
            place.Search(Player, HomeDesign.MinutesOf(row), Design.OutputOf(place.Pet));
        }
    }

    public int GiftsToday => gifts.Used;

    public List<PetPoint> Points => Design.Places.ConvertAll(row =>
    {
        // The time is -1 for a closed place or one that is done for today with nothing to collect.
        // Otherwise the larger count of minutes is shown: 60 today and 200 waiting give 200. It is
        // in minutes, but timeLimit is in hours.
        var (place, isOpen) = (PlaceOf(row.Id), IsOpen(row));
        return new PetPoint
        {
            id = row.Id,
            state = isOpen ? 1 : 0,
            petId = place.Pet,
            rewardToken = place.Tokens,
            rewardTime = isOpen && !place.IsResting(HomeDesign.MinutesOf(row)) ? Math.Max(place.Minutes, place.Waiting) : -1,
            timeLimit = row.TimeLimit,
        };
    });

    /// <summary>All pets, with what the home knows of them.</summary>
    public List<PetUnlockData> Records
    {
        get
        {
            var records = Pet.RecordsOf(Player);
            foreach (var record in records)
            {
                record.eventTimes = EventsOf(record.petId).Used;
                // Reads without VisitOf, which would create a record and start the wait for an
                // event for pets that never came.
                record.giftTimes = State.Visits.GetValueOrDefault(record.petId)?.Gifts ?? 0;
                record.eventState = HasEvent(record.petId) ? 1 : 0;
            }

            return records;
        }
    }

    private Player Player => home.Player;

    private HomeState State => home.State;

    private HomeDesign Design => home.Design;

    /// <summary>The guide's gift: a pet on the first place that has found something already.</summary>
    public void WelcomeFirstPet()
    {
        if (!Player.Marks.Make(FirstPetMark)) return;

        var (place, first) = (PlaceOf(1), home.Rules.FirstPet);
        Pet.Find(Player, first)?.Grant();
        // The pet is seated only if the first place is free and it sits nowhere else, but the
        // tokens are added to that place in any case.
        if (place.Pet == 0 && PlaceWith(first) is null) Seat(place, first);
        place.Tokens += home.Rules.FirstTokens;
        home.Keep();
    }

    public int Invite(int pet, int placeId)
    {
        if (Pet.Find(Player, pet) is not { IsOwned: true } || Design.Places.Find(row => row.Id == placeId) is not { } row || !IsOpen(row))
            return NetWorkErrorCode.INVALID_PARAM;

        // The old place is freed first, so that a pet never holds two. Tokens found there stay and
        // can still be collected.
        PlaceWith(pet)?.Pet = 0;
        Seat(PlaceOf(placeId), pet);
        return home.Keep();
    }

    public int SendAway(int pet)
    {
        PlaceWith(pet)?.Pet = 0;
        return home.Keep();
    }

    /// <summary>Empties all places, and answers which ones had something.</summary>
    public List<int> Collect()
    {
        // The ids are fixed in a list before collecting, which sets the tokens to 0 and would
        // leave nothing to answer.
        var full = State.Places.Where(place => place.Value.Tokens > 0).Select(place => place.Key).Order().ToList();
        if (full.Count == 0) return [];

        home.AddTokens(full.Sum(id => PlaceOf(id).Collect()));
        State.Collections++;
        Player.Did(PlayerAct.CollectHomeTokens);
        home.Keep();
        return full;
    }

    /// <summary>Takes what a pet has found for its owner.</summary>
    public Pet_PetEvent? TakeEvent(int pet)
    {
        if (!HasEvent(pet) || Design.Events is not { Count: > 0 } events) return null;

        var found = events[Player.Random.Next(events.Count)];
        home.AddTokens(found.BonusSmile);
        EventsOf(pet).Use();
        // The next event waits for a full pause from now: with EventHours at 2, one taken at 10:00
        // sets 12:00.
        State.Visits[pet].NextEvent = Player.Now + EventPause;
        Player.Did(PlayerAct.HelpPet, subject: pet);
        home.Keep();
        return found;
    }

    public int Give(int pet, int giftId)
    {
        if (Pet.Find(Player, pet) is not { IsOwned: true } || FindGift(giftId) is not { } gift) return NetWorkErrorCode.INVALID_PARAM;
        // Checked before paying, so a gift over the limit isn't used up. The limit is shared by
        // all pets, unlike that of events, which is counted for each pet.
        if (gifts.LeftOf(home.Rules.GiftsADay) == 0) return PetCode.GiftLimit;
        if (!home.Bill.Pay(gift.GiftGoodId, 1)) return PetCode.TooFewGifts;

        home.Bill.RequireRoom([StoreGoods.Item(Goods.HomeToken, gift.BonusSmileExp)]);
        gifts.Use();
        // A gift may come before the pet has ever had a place; its record then begins here, and
        // with it the wait for an event.
        VisitOf(pet).Gifts++;
        home.AddTokens(gift.BonusSmileExp);
        Player.Did(PlayerAct.GivePetGift, subject: pet);
        Player.Did(PlayerAct.UseUpPetGift, subject: giftId);
        return home.Keep();
    }

    public int BuyGifts(int giftId, int count)
    {
        const int mostAtOnce = 99999;
        if (FindGift(giftId) is not { } gift || count is < 1 or > mostAtOnce) return NetWorkErrorCode.INVALID_PARAM;

        // A gift with BuyType 1 and BuyVar 50 costs 150 coins for three; any other BuyType is paid
        // in diamonds.
        var price = StoreGoods.Item(gift.BuyType == 1 ? Goods.Coin : Goods.Diamond, gift.BuyVar * count);
        return home.Bill.Sell(price, [StoreGoods.Item(gift.GiftGoodId, count)]) ? NetWorkErrorCode.OK : PetCode.TooFewGifts;
    }

    private TimeSpan EventPause => TimeSpan.FromHours(home.Rules.EventHours);

    private bool IsOpen(PetHome_HomePet row) => HomeDesign.AreaOf(row) is not { } area || home.IsOpen(area);

    private HomePlace PlaceOf(int id)
    {
        if (!State.Places.TryGetValue(id, out var place)) State.Places[id] = place = new HomePlace();
        return place;
    }

    /// <summary>
    /// As 0 marks a free place, a search for pet 0 finds one of those.
    /// </summary>
    private HomePlace? PlaceWith(int pet) => State.Places.Values.FirstOrDefault(place => place.Pet == pet);

    /// <summary>
    /// Counting starts at this moment, so the new pet gets nothing for time before it came. The
    /// place keeps its tokens and minutes, so a change of pets doesn't renew the daily limit.
    /// </summary>
    private void Seat(HomePlace place, int pet)
    {
        (place.Pet, place.CountedUntil) = (pet, Player.Now);
        VisitOf(pet);
    }

    /// <summary>The first visit begins the search for something special.</summary>
    private PetVisit VisitOf(int pet)
    {
        // A known pet keeps its NextEvent, so sending it away and inviting it again doesn't
        // restart the wait.
        if (!State.Visits.TryGetValue(pet, out var visit))
            State.Visits[pet] = visit = new PetVisit { NextEvent = Player.Now + EventPause };
        return visit;
    }

    /// <summary>
    /// The pet must have a place now, its pause must be over, and its allowance for today must not
    /// be used up.
    /// </summary>
    private bool HasEvent(int pet) => PlaceWith(pet) is not null && State.Visits.GetValueOrDefault(pet) is { } visit
        && Player.End(visit.NextEvent, EventPause) <= Player.Now && EventsOf(pet).LeftOf(home.Rules.EventsADay) > 0;

    private DailyAllowance EventsOf(int pet) => new(Player, $"petHome/events/{pet}");

    private Pet_PetGift? FindGift(int id) => Design.Gifts.Find(row => row.Id == id);
}
