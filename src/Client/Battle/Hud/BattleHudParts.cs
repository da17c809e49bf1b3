/*
 * Creates the managers of the HUD together with the elements they work with, and hangs those
 * elements on the layers. The fields hold both, so a manager and a layer refer to the same
 * element. BattleHud calls PutOn to fill the layers and passes Anchors, Notices and Managers on to
 * the object that carries the HUD.
 */
using Qel.Client.App.Sequence.Game.UI.Score;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>All managers of the HUD with the parts that are there from the start.</summary>
internal sealed class BattleHudParts
{
    private readonly LimitTimeManager _time = new()
    {
        LimitTime = new(), MpUpTime = new(), SuddenDeathTime = new(), SuddenDeathTimeBg = new(), InfoText = new(), LimitTimeCount = new(),
        SideGrow = new(), SideCnt = new(), SideFlashBg = new(), StopBg = new(), Rule = new(),
    };

    private readonly ScoreManager _score = new() { Score = new(), ScoreBg = new(), ScoreTower = new(), ScoreBallon = new() };
    private readonly ChatManager _chat = new() { ChatDialogManager = new(), ChatLogList = new() };
    private readonly ButtonManager _buttons = new() { DefaultButton = new(), ReplayButton = new(), BetButton = new() };
    private readonly (Component[] Managers, Element[] Panels) _hands = HandLayout.Build();
    private readonly BattleTutorialManager _lesson = new();
    private readonly UserInfoManager _players;
    private readonly Panel _anchor;

    public BattleHudParts()
    {
        (_players, var panels) = PlayersLayout.Build();
        // Wraps the players' panels, so that PutOn can place them as one part among those of
        // PlayerLayer1.
        _anchor = new Panel { Name = "Anchor", Stretch = 0, Children = panels };
    }

    public IReadOnlyList<Element> Anchors => [_anchor];

    public Panel Notices { get; } = new() { Name = "Notices", Stretch = 0 };

    /// <summary>
    /// The managers written with new are created again on each read, while those from fields stay
    /// the same, so one HUD should read this once.
    /// </summary>
    public IReadOnlyList<Component> Managers =>
    [
        _time, _score, _chat, _buttons, _players, _lesson, .. _hands.Managers,
        new HpGaugeManager(), new UnitMpManager(), new UnitNameManager(), new StarNameManager(),
        new UnitTimerManager(), new UnitCautionManager(), new BeginnerManager(),
    ];

    /// <summary>
    /// Layers are picked by enum number, so the lists must reach GameLayer4 (11) and the terrain's
    /// Layer4 (3). Meant for one call, since each call adds the parts.
    /// </summary>
    public void PutOn(IReadOnlyList<Element> layers, IReadOnlyList<Element> ground)
    {
        Put(ground[(int)TerrainLayer.Layer2], _time.SuddenDeathTimeBg, _time.SideFlashBg, _time.StopBg);
        Put(ground[(int)TerrainLayer.Layer4], _score.ScoreBg); // over ponds
        Put(
            layers[(int)CanvasLayer.PlayerLayer1],
            _score.ScoreBg.Board, _time.SideGrow, _anchor,
            _score.Score, _score.ScoreTower, _time.LimitTime, _time.Rule);
        Put(layers[(int)CanvasLayer.PlayerLayer3], _hands.Panels);
        Put(layers[(int)CanvasLayer.PlayerLayer4], _buttons.DefaultButton, _buttons.ReplayButton, _buttons.BetButton, _score.ScoreBallon);
        // Gathered in one panel that goes on GameLayer1 as a whole; BattleUiManager gets the same
        // panel.
        Put(Notices, _time.SideCnt, _time.LimitTimeCount, _time.MpUpTime, _time.SuddenDeathTime, _time.InfoText);
        Put(layers[(int)CanvasLayer.GameLayer1], Notices);
        Put(layers[(int)CanvasLayer.GameLayer2], _chat.ChatLogList, _chat.ChatDialogManager);
        Put(layers[(int)CanvasLayer.GameLayer4], _lesson.Anchors);
    }

    private static void Put(Element layer, params ReadOnlySpan<Element> parts)
    {
        foreach (var part in parts)
            layer.Add(part);
    }
}
