/*
 * Fills the level-up view for the player: his picture, name and level, and a block of figures each
 * for tower, cannon and minions. Init works out the figures for the former and the present level,
 * and ShowStatus turns each group into rows on the sheet and binds them to numbered lines. Explain
 * adds a tutorial picture and holds its routine until that is done.
 */
namespace Qel.Client.App;

/// <summary>The player at a new level, with what his tower, cannon and minions have gained by it.</summary>
public sealed class LevelUpPlayerView : LevelUpViewBase
{
    /// <summary>
    /// Off until a picture has come, so that no empty image shows; if none comes, it stays off.
    /// </summary>
    private readonly Image _profileIcon = new() { Y = -10, Width = 320, Height = 320, PreserveAspect = true, Enabled = false };

    public LevelUpPlayerView() =>
        Hero.Add(new Panel
        {
            Stretch = 0,
            Children =
            [
                new Image(Art.Podium) { Y = -178, Width = 400, Height = 130 }, _profileIcon,
                new Image(Art.IconCrown) { Y = 170, Width = 150, Height = 150 },
            ],
        });

    public override void Init()
    {
        base.Init();
        var player = UserDataSingleton.Instance.userData;
        // The picture may come after Init has ended, so the rest of the view doesn't wait for it.
        UserIconManager.Instance.GetUserIcon(
            new() { UserId = player.UserId, IconId = player.IconId, ImageUrl = player.UploadIconUrl },
            (picture, _) =>
            {
                if (picture is not null)
                    _profileIcon.Reveal(picture);
            });
        ShowLevel(player.UserName, player.Level);
        // The player's data already holds the new level, so the former figures are worked out for
        // one below: at level 8, those of 7 are set against those of 8.
        var before = ProfileDialogUnitParam.GetParamContainerList(player.Level - 1);
        var now = ProfileDialogUnitParam.GetParamContainerList(player.Level);
        ShowStatus(
            Words.Of("タワー"), 0,
            (MstStatusTypeEnum.Hp, before[0].Hp, now[0].Hp),
            (MstStatusTypeEnum.Damage, before[0].Damage, now[0].Damage));
        ShowStatus(Words.Of("キャノン"), 3, (MstStatusTypeEnum.Damage, before[1].Damage, now[1].Damage));
        ShowStatus(
            Words.Of("ミニオン"), 6,
            (MstStatusTypeEnum.Hp, before[2].Hp, now[2].Hp),
            (MstStatusTypeEnum.Damage, before[2].Damage, now[2].Damage),
            (MstStatusTypeEnum.Rush, before[2].TowerDamage, now[2].TowerDamage));
    }

    protected override IEnumerator Explain()
    {
        // Only the callback sets this, so the routine lasts until ShowPicture has called it.
        var isOver = false;
        TutorialManager.ShowPicture(TutorialManager.Picture.PlayerLevelUp, func: _ => isOver = true);
        yield return Wait.Until(() => isOver);
    }

    /// <param name="title">Whose lines these are.</param>
    /// <param name="first">The place of the first of them.</param>
    /// <param name="params">What it can do, before and now.</param>
    private void ShowStatus(string title, int first, params (MstStatusTypeEnum Type, int Before, int Now)[] @params)
    {
        var rows = Sheet.Add(new Column
        {
            Back = Art.Paper, Padding = new Border(14, 8), Align = Align.Stretch,
            Children = [new Label(title) { Font = Fonts.Caption, Height = 26 }],
        });
        foreach (var (index, (type, before, now)) in @params.Index())
        {
            var row = rows.Add(new LevelUpItemPlayerStatus());
            // From 500 to 520 the gain is written for 20. Equal figures get an empty gain, and the
            // row then doesn't count up.
            row.Init(type, before, now, before == now ? "" : Write(now - before));
            BindLine(first + index, row);
        }
    }
}
