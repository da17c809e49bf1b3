namespace Qel.Client.App;

/// <summary>A sheet with a reward for each day on which the player comes. Today's gets its stamp in front of him.</summary>
public abstract class LoginBonusBaseDialog : DialogContents
{
    private const string Characters = "2D/Character/Whole/";

    private MstLoginBonusDataRecord[] _list = [];

    /// <summary>Who hands out the rewards, if he has a place.</summary>
    protected Image? CharaImage { get; init; }

    protected Label Comment { get; } = new() { Font = Fonts.Strong, Alignment = Anchor.MiddleCenter, Wraps = true };

    /// <summary>Tells that the sheet begins again.</summary>
    protected Element? Notice { get; init; }

    /// <summary>Today's place on the sheet, from 0.</summary>
    protected int Today { get; private set; }

    protected int Days => _list.Length;

    public virtual void Init(LoginBonusData data)
    {
        Today = data.Idx;
        _list = [.. MasterdataManager.Get<MstLoginBonusDataRecord>().FindByLoginBonusId(data.Id)];
        if (MasterdataManager.Get<MstLoginBonusRecord>(data.Id) is not { } sheet)
            return;

        if (CharaImage.IsAlive())
            SpriteManager.GetSprite(Characters + sheet.ImagePath, CharaImage.Reveal);
        Comment.Text = sheet.CharacterMessage;
        if (Notice.IsAlive())
            Notice.IsShown = sheet.ResetFlag != 0;
    }

    protected MstLoginBonusDataRecord? GetLoginData(int day) => Array.Find(_list, row => row.Idx == day);

    /// <summary>Lets the player look at the sheet for a moment first.</summary>
    protected IEnumerator Stamp(LoginBonusIcon[] icons)
    {
        foreach (var icon in icons)
            icon.PlayWait(icon.Index < Today);
        yield return Wait.Seconds(0.3f);
        yield return null;

        Audio.Se.Play(Audio.SeConstants.se_loginbonus);
        foreach (var icon in icons)
        {
            if (icon.Index == Today)
                icon.PlayTodayGet();
            else
                icon.SetGet(icon.Index < Today);
        }
    }
}
