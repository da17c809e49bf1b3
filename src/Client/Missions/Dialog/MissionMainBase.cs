using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What a tab of a mission dialog holds, with what stands on the tab itself.</summary>
public abstract class MissionMainBase : QelElement
{
    private const float LeastSecondsOfRewards = 1.5f;
    private const float BannerWidth = 68;
    private const string ButtonIn = "League_Item_MissionSPList_SPTab_in01";
    private const string ButtonOut = "League_Item_MissionSPList_SPTab_out01";

    private static readonly AnimatorStates _states = new() { Start = ButtonOut, [ButtonIn] = Motions.Pop(), [ButtonOut] = Motions.Still };

    private readonly Animator _animator = new() { States = _states };
    private Sprite? _onTexTabFrame;
    private Sprite? _offTexTabFrame;
    private bool _isActiveTab;

    protected MissionMainBase()
    {
        TabText = TabListManager.MakeTitle();
        TabText.SceneObject.Add(_animator);
        TabText.Add(TexTabFrame);
        TabText.Add(ClearBatch);
    }

    /// <summary>The missions that can be claimed here, if the tab lists any.</summary>
    public abstract MissionList? MissionList { get; }

    /// <summary>Tells how many rewards wait here.</summary>
    public CommonBatch ClearBatch { get; } = new() { X = 18, Y = 17 };

    /// <summary>The tab's title.</summary>
    public Label TabText { get; }

    /// <summary>Stands before the title.</summary>
    private Image TexTabFrame { get; } = new()
    {
        Anchor = Anchor.MiddleLeft, X = -BannerWidth - 6, Y = 3, Width = BannerWidth, Height = 44, PreserveAspect = true, IsShown = false,
    };

    /// <summary>Loads the two pictures of the tab.</summary>
    public void LoadBanner(string bannerPath)
    {
        SpriteManager.GetEventBanner(bannerPath + "_on", sprite => ShowFrame(_onTexTabFrame = sprite, _offTexTabFrame));
        SpriteManager.GetEventBanner(bannerPath + "_off", sprite => ShowFrame(_onTexTabFrame, _offTexTabFrame = sprite));
    }

    public void SetActiveBannerTab(bool isShown)
    {
        TexTabFrame.IsShown = isShown;
        TabText.Stretch = new Border(isShown ? BannerWidth + 18 : 10, 4, isShown ? 18 : 10, 4);
    }

    /// <summary>The tab is the chosen one.</summary>
    public void SetActiveTab(bool isActive)
    {
        _isActiveTab = isActive;
        ShowFrame(_onTexTabFrame, _offTexTabFrame);
    }

    public void PlayButtonInAnimation() => _animator.Play(ButtonIn);

    public void PlayButtonOutAnimation() => _animator.Play(ButtonOut);

    /// <summary>Shows that rewards were claimed: they fly to where they are counted, and a single mission leaves the list.</summary>
    /// <param name="clearMissionIdList">Whose rewards they are.</param>
    /// <param name="itemModels">What the player has got of each thing. Missions take their shares from it.</param>
    /// <param name="isGetBundle">All missions were claimed at once.</param>
    public virtual IEnumerator GetRewardEndRoutine(long[] clearMissionIdList, List<ItemModel> itemModels, bool isGetBundle = false)
    {
        var list = MissionList;
        if (!list.IsAlive())
            yield break;

        var start = Time.RealNow;
        var claimed = list.GetItems().Where(item => clearMissionIdList.Contains(item.MissionId)).ToArray();
        Array.ForEach(claimed, item => item.PlayGetEffect(itemModels));
        var stamps = claimed.Select(item => StartRoutine(item.PlayGet())).ToArray();
        if (!isGetBundle && claimed is [var single])
        {
            yield return stamps[0];
            single.PlayOut();
            foreach (var item in list.GetItems().SkipWhile(item => item != single).Skip(1))
                item.PlayMove();
        }

        if (LeastSecondsOfRewards - (float)(Time.RealNow - start) is > 0 and var rest)
            yield return new SkippableWaitForSeconds(rest);
    }

    private void ShowFrame(Sprite? chosen, Sprite? other) => TexTabFrame.Reveal(_isActiveTab ? chosen : other);
}
