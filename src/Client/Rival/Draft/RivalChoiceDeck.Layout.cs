namespace Qel.Client.App;

public sealed partial class RivalChoiceDeck
{
    private const float CardScale = 0.82f;

    private readonly Image[] _choiceArrow = [.. Enumerable.Range(0, MaxChoiceNum)
        .Select(_ => new Image(Art.IconUp) { Width = 40, Height = 40, With = [new ClipPlayer { Clips = [Motions.Float(5, 1)] }] })];
    private readonly OvButton _okButton;
    private readonly Label _txtCostAvg = new() { Font = Fonts.Head, Width = 60 };
    private readonly Label _pick = new() { Font = Fonts.Head, Width = 560, Height = 38, Fit = (17, 28), Alignment = Anchor.MiddleCenter };
    private readonly Animator _anim = new()
    {
        States = new()
        {
            Start = "Rest", ["Rest"] = Motions.Still,
            ["Rival_ChoiceDeck_in01"] = Motions.SlideIn(y: -500, seconds: 0.3f),
            ["Rival_ChoiceDeck_out01"] = Motions.SlideOut(y: -700, seconds: 0.25f),
        },
    };

    private readonly Element _choiceDeckRoot;
    private readonly HitArea _touchBlock = new() { Stretch = 0, IsShown = false };
    private readonly RivalChoiceDeckUnitItem[] _myDeck = [.. Enumerable.Range(0, TotalDeckNum).Select(_ => new RivalChoiceDeckUnitItem())];
    private readonly RivalChoiceDeckUnitItem[] _choiceDeck = [.. Enumerable.Range(0, MaxChoiceNum)
        .Select(_ => new RivalChoiceDeckUnitItem())];

    public RivalChoiceDeck()
    {
        Stretch = 0;
        _okButton = new OvButton("OK", ButtonLook.Gold, OnTouchOK) { Width = 220, Height = 72, Se = OvButton.SeType.None };
        _choiceDeckRoot = new Column
        {
            Gap = 4, Align = Align.Center,
            Children =
            [
                _pick,
                new Row
                {
                    Gap = 40, Align = Align.Center,
                    Children = [.. _choiceDeck.Zip(_choiceArrow, (card, arrow) => new Column
                    {
                        Gap = 2, Align = Align.Center, Children = [arrow, card],
                    })],
                },
            ],
        };
        Children =
        [
            new Button { Stretch = 0, With = [new HitArea()] },
            new Board(Words.Of("えらんでデッキ"), WindowLook.Rival)
            {
                Width = 1120, Height = 560, Y = 42, With = [_anim],
                Page = new Column
                {
                    Gap = 8, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Gap = 8, Align = Align.Center,
                            Children =
                            [
                                Shrink(_myDeck[0]),
                                new Image(Inks.PaperLine) { Width = 3, Height = 110 },
                                .. _myDeck.Skip(1).Select(Shrink),
                            ],
                        },
                        _choiceDeckRoot,
                        new Row
                        {
                            Gap = 40, Align = Align.Center,
                            Children =
                            [
                                new Row
                                {
                                    Gap = 8, Align = Align.Center,
                                    Children =
                                    [
                                        new Words("平均コスト") { Font = Fonts.Caption },
                                        new Image(Art.IconDrop) { Width = 32, Height = 32 },
                                        _txtCostAvg,
                                    ],
                                },
                                _okButton,
                            ],
                        },
                    ],
                },
            },
            _touchBlock,
        ];
    }

    private static string TellPick(MstCardTagEnum tag) => Words.Of(tag switch
    {
        MstCardTagEnum.SPTOWER => "タワーを えらぼう",
        MstCardTagEnum.DRAW => "線をひける なかまを えらぼう",
        MstCardTagEnum.TANK => "じょうぶな子を えらぼう",
        MstCardTagEnum.FLYING => "空をとぶ なかまを えらぼう",
        MstCardTagEnum.LONGRANGE => "遠くからうつ なかまを えらぼう",
        MstCardTagEnum.ATTACKER => "力のつよい なかまを えらぼう",
        MstCardTagEnum.LOT => "おおぜいで来る なかまを えらぼう",
        _ => "すきなカードを えらぼう",
    });

    private static Panel Shrink(RivalChoiceDeckUnitItem card)
    {
        card.Transform.LocalScale = new(CardScale);
        return new() { Width = card.Width * CardScale, Height = card.Height * CardScale, Children = [card] };
    }
}
