/*
 * Shows the choice that a card pack offers, either as two known cards or as two unknown ones with
 * a count and a button for more. Init looks up the choice, hides the element if there is none, and
 * otherwise shows one of the two panels, which lie in the same place. It leaves the candidates and
 * the text in fields, from which MakeBalloon builds its list when the button is tapped, so Init
 * has to come first.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The cards from which the player may choose one when the pack opens, as far as they are known.</summary>
public sealed class ChoicePackUI : QelElement
{
    private const float CardSize = 0.84f;

    /// <summary>
    /// The length of this array also decides in Init how many cards make a known pair.
    /// </summary>
    private readonly CardUI[] _cards = [CardUI.MakeReward(), CardUI.MakeReward()];
    private readonly Image[] _unknowns = [MakeUnknown(-36, 5), MakeUnknown(30, -5)];
    private readonly Label _count = new()
    {
        Anchor = Anchor.LowerRight, X = -14, Y = 6, Width = 80, Height = 34,
        Font = Fonts.Label, Alignment = Anchor.MiddleRight,
    };
    private readonly Row _character;
    private readonly Panel _unknown;
    private MstCardRecord[] _candidates = [];
    /// <summary>
    /// Written by ShowUnknown, whose panel holds the button that leads to it. The balloon uses it
    /// when there are no candidates.
    /// </summary>
    private string _infoText = "";

    public ChoicePackUI()
    {
        (Width, Height) = (236, 196);
        _character = new Row
        {
            Stretch = new Border(8, 8, 8, 40), Gap = 8, Pack = Align.Center, Align = Align.Center,
            Children = [.. _cards.Select(Shrink)],
        };
        _unknown = new Panel
        {
            Stretch = new Border(8, 8, 8, 40),
            Children =
            [
                .. _unknowns, _count,
                new OvButton(Art.IconFind, ButtonLook.RoundSky, OnInformation) { Anchor = Anchor.LowerLeft, Width = 52, Height = 52 },
            ],
        };
        With = [new Image(Art.HollowChosen)];
        Children =
        [
            new Words("1枚 えらべる！")
            {
                Anchor = Anchor.UpperCenter, Y = -8, Width = 216, Height = 32,
                Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
            },
            _character, _unknown,
        ];
    }

    /// <summary>How many copies of a chosen card of that rarity there are.</summary>
    public static long GetChoiceCardCount(CardPackMstData data, int rarity) =>
        data.ChoiceCardCounts?.FirstOrDefault(count => count.Rarity == rarity)?.Count ?? 0;

    /// <summary>Packs without a choice don't show it.</summary>
    public void Init(CardPackMstData data, CardPackDataModel? pack)
    {
        // Both records must be found: a pack without a record, a ChoiceId of 0 or a missing choice
        // record all give null, and the element hides.
        var choice = MasterdataManager.Get<MstCardpackRecord>(data.PackId) is { ChoiceId: not 0 } record
            ? MasterdataManager.Get<MstCardpackChoiceRecord>(record.ChoiceId)
            : null;
        IsShown = choice is not null;
        if (choice is null)
            return;

        _candidates = Find(choice.CardId1, choice.CardId2, choice.CardId3, choice.CardId4, choice.CardId5);
        // Cards already drawn for the player's pack go first, if both ids are set. Otherwise the
        // candidates themselves count: exactly two of them are shown as the pair, five of them as
        // unknown.
        var pair = pack is { ChoiceCardId1: { } first, ChoiceCardId2: { } second } ? Find(first, second) : _candidates;
        _character.IsShown = pair.Length == _cards.Length;
        _unknown.IsShown = pair.Length != _cards.Length;
        if (_character.IsShown)
            ShowPair(data, pair);
        else
            ShowUnknown(data, choice);
    }

    private static Image MakeUnknown(float x, float turn) => new()
    {
        X = x, Width = 96, Height = 112, Enabled = false, Transform = { LocalEulerAngles = new(0, 0, turn) },
    };

    private static Panel Shrink(CardUI card)
    {
        // The scale shrinks the drawn card, and the panel around it takes the same 0.84 of its
        // size, so that the row doesn't leave room for a full one.
        card.Transform.LocalScale = new Vector3(CardSize);
        return new Panel { Width = CardUI.CardWidth * CardSize, Height = CardUI.CardHeight * CardSize, Children = [card] };
    }

    /// <summary>
    /// Ids without a record drop out and the rest keep their order, so the result can be shorter
    /// than the ids: five ids with two records give two cards.
    /// </summary>
    private static MstCardRecord[] Find(params long[] cards) =>
        [.. cards.Select(id => MasterdataManager.Get<MstCardRecord>(id)).OfType<MstCardRecord>()];

    private void ShowPair(CardPackMstData data, MstCardRecord[] pair)
    {
        foreach (var (cell, card) in _cards.Zip(pair))
            cell.Set(card, 0, GetChoiceCardCount(data, card.Rarity), 0);
    }

    private void ShowUnknown(CardPackMstData data, MstCardpackChoiceRecord choice)
    {
        // The first candidate decides the icon and the name, and the choice's own rarity steps in
        // when there are no candidates. For the count it is the other way round: RarityId goes
        // first unless it is 0.
        var rarity = _candidates.Length > 0 ? _candidates[0].Rarity : choice.RarityId;
        var name = MasterdataManager.Get<MstRarityRecord>(rarity)?.Value;
        var count = GetChoiceCardCount(data, choice.RarityId != 0 ? choice.RarityId : rarity);
        _count.Text = "x" + count.ToString(CultureInfo.InvariantCulture);
        // A LeagueId other than 0 picks the message that also names the league.
        _infoText = choice.LeagueId != 0
            ? Message.Get(MstMessageEnum.ChoicePackLeagueInfo, MasterdataManager.Get<MstLeagueIdRecord>(choice.LeagueId)?.GetName(), name)
            : Message.Get(MstMessageEnum.ChoicePackInfo, name);
        foreach (var unknown in _unknowns)
            SpriteManager.GetChoiceIcon((MstRarityEnum)rarity, unknown.Reveal);
    }

    private void OnInformation() => CommonPopupWindowManager.Instance.Create(MakeBalloon, Rect);

    /// <summary>Lists the candidates, or says which cards they are.</summary>
    private Row MakeBalloon()
    {
        // ToArray matters: a lazy Select would make new images each time it is read, and the icons
        // would go to others than the balloon shows.
        var icons = _candidates.Select(_ => new Image { Width = 82, Height = 96, Enabled = false }).ToArray();
        foreach (var (icon, card) in icons.Zip(_candidates))
            SpriteManager.GetCardIcon(card, icon.Reveal);
        return new Row
        {
            Back = Art.Balloon, Padding = new Border(22, 18, 22, 18), Gap = 8, Align = Align.Center,
            Children = icons.Length > 0 ? icons : [new Label(_infoText) { Font = Fonts.Body, Width = 380, Wraps = true }],
        };
    }
}
