/// <summary>A small picture of a stage with its name and what grows on it; or a map that nobody knows yet.</summary>
public sealed partial class CommonMapIcon : QelElement
{
    /// <summary>
    /// Both the title of a random stage and that of a stage whose map can't be found.
    /// </summary>
    private const string RandomTitle = "RANDOM";

    /// <summary>
    /// Colour of titles without one that can be parsed, and also the sign by which SetMap picks the
    /// font without the white outline.
    /// </summary>
    private static readonly Color _pale = Color.Rgb(0xE2E2E2);

    private Action<CommonMapIcon>? _callback;
    private LoadState<object>? _loader;

    public static string MapIconPath { get; } = "2D/Map/BattleMapIcon/";

    public static string RandomIconName { get; } = "map999_random01";

    public long StageId { get; set; }

    public bool IsRandom { get; set; }

    public bool IsSelected { get; set; }

    /// <summary>A tap selects it, the next one takes that back.</summary>
    public bool IsToggle { get; set; } = true;

    /// <summary>It can be chosen.</summary>
    public bool EnableSelect { get; init; } = true;

    /// <summary>
    /// StageId and IsRandom must be set before SetData, which reads them. The selection is cleared
    /// on each call without telling the callback.
    /// </summary>
    public void SetIcon(long stageId, bool isRandom, Action<CommonMapIcon>? selectCallback)
    {
        (StageId, IsRandom, _callback) = (stageId, isRandom, selectCallback);
        _btnSelect.Enabled = EnableSelect;
        SetData();
        SetSelected(false);
    }

    public void SetSelected(bool select)
    {
        _selectRoot.IsShown = select;
        IsSelected = select;
    }

    public Sprite? GetIcon() => _mapImage.Sprite;

    public string GetStageName() => MasterdataManager.Get<MstStageRecord>(StageId)?.StageName ?? "";

    private void OnSelectMap()
    {
        // The callback runs before the toggle, so on the first tap it still reads IsSelected as
        // false. Without IsToggle, the selection changes only through SetSelected.
        _callback?.Invoke(this);
        if (IsToggle)
            SetSelected(!IsSelected);
    }

    private void SetData()
    {
        // A random stage gets no rows, so it takes the same branch as a stage without a map row or
        // map record.
        var rows = IsRandom ? [] : MasterdataManager.Get<MstStageParameterRecord>().FindByStageId(StageId);
        if (rows.FirstOrDefault(row => row.DataType == (int)StagePart.Map) is not { } place
            || MasterdataManager.Get<MstStageMapRecord>(place.DataId) is not { } map)
        {
            SetMap(RandomIconName, RandomTitle, _pale);
            SetGimmicks([]);
            return;
        }

        SetMap(map.TemplatePath ?? "", MasterdataLocalizer.Localize(map.Title) ?? "", Color.Parse(map.TitleColor) ?? _pale);
        // Missing records, None and Pond are dropped here. A gimmick without an icon name stays in
        // and counts towards the places that SetGimmicks fills.
        SetGimmicks(from row in rows
                    where row.DataType == (int)StagePart.Gimmick
                    let gimmick = MasterdataManager.Get<MstStageGimmickRecord>(row.DataId)
                    where gimmick is { GimmickType: not (MstStageGimmickTypeEnum.None or MstStageGimmickTypeEnum.Pond) }
                    select gimmick.IconName);
    }

    private void SetMap(string templateName, string title, Color titleColor)
    {
        _mapText.Text = title;
        // A pale title would be lost within a white line.
        _mapText.Font = titleColor == _pale ? Fonts.Tag : _titleFont;
        _mapText.Color = titleColor;
        // Cancels the request for the stage before, as the same icon can be set again while that
        // one is still loading.
        _loader?.Cancel();
        // RandomIconName, for example, gives "2D/Map/BattleMapIcon/Icon_map999_random01_001".
        _loader = SpriteManager.GetSprite($"{MapIconPath}Icon_{templateName}_001", _mapImage.Show);
    }
}
