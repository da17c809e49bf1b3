using static Qel.Client.App.TutorialManager.Picture;

namespace Qel.Client.App;

/// <summary>What the tutorials do on the screen: they free one place for touches, offer to skip, and show pictures.</summary>
public static class TutorialScreen
{
    private const string ImagePath = "2D/Tutorial/";

    /// <summary>The pages on which each feature explains itself.</summary>
    private static readonly Dictionary<TutorialManager.Picture, string[]> _pages = new()
    {
        [Home] = ["Tutorial_EXTutorial_01"],
        [Option] = ["Tutorial_Option_01"],
        [Profile] = ["Tutorial_Profile_01"],
        [Shop] = ["Tutorial_Shop_01"],
        [HalcyBattleLive] = ["Tutorial_HalcyBattleLive_01", "Tutorial_HalcyBattleLive_02", "Tutorial_HalcyBattleLive_03"],
        [TutorialManager.Picture.RoomMatch] = ["Tutorial_RoomMatch_01"],
        [TeamCraft] = ["Tutorial_Craft_01", "Tutorial_Craft_02", "Tutorial_Craft_03"],
        [TeamTrophy] = ["Tutorial_Trophy_01"],
        [TeamUnit] = ["Tutorial_HalcyBattleLive_01"],
        [TeamRaid] = ["Tutorial_HalcyBattleLive_01"],
        [TeamMission] = ["Tutorial_HalcyBattleLive_01"],
        [TeamInfo] = ["Tutorial_Team_01"],
        [TeamChat] = ["Tutorial_Chat_01", "Tutorial_Chat_02"],
        [SettingQuality] = ["Tutorial_Option_Tips_01"],
        [SettingMenu3D] = ["Tutorial_Option_Tips_02"],
        [SettingBattleEffect] = ["Tutorial_Option_Tips_03"],
        [Training] = ["Tutorial_Deck_02"],
        [PlayerLevelUp] = ["Tutorial_Profile_01"],
        [MissionNice] = ["Tutorial_NicePlay_01"],
        [AutoOrganize] = ["Tutorial_Deck_04"],
    };

    extension(TutorialManager)
    {
        /// <summary>What the skip button does. Whichever tutorial owns the screen sets it, and clears it when it ends.</summary>
        public static Action? SkipAction
        {
            get => TutorialGuide.Instance.SkipAction;
            set => TutorialGuide.Instance.SkipAction = value;
        }

        public static Vector3 SkipButtonPosition
        {
            get => TutorialGuide.Instance.SkipButtonPosition;
            set => TutorialGuide.Instance.SkipButtonPosition = value;
        }

        public static void EnableSkipButton(bool enable) => TutorialGuide.Instance.EnableSkipButton(enable);

        /// <summary>Asks whether to leave out what follows. The story stands still meanwhile, and goes on after a no or Escape.</summary>
        public static IEnumerator AskToSkip(MstMessageEnum question, Action<bool> answer)
        {
            var isSure = false;
            var story = DramaManager.Instance.Controller is { IsPlaying: true, IsPaused: false } told ? told : null;
            story?.Pause();
            var dialog = new Dialog.Element(MstMessageEnum.TutorialSkipTitle, question)
            {
                UpdateAction = static window => CloseByKey((OvDialog)window),
            };
            yield return DialogManager.OpenModal(dialog.No().Yes(_ => isSure = true), DialogManager.DialogType.System);
            if (!isSure)
                story?.Resume();
            answer(isSure);
        }

        /// <summary>Only this can be touched until <see cref="DisableTouchBlock"/>.</summary>
        public static void EnableTouchBlock(Rect rectTrans, bool arrow = true)
        {
            TutorialGuide.Instance.TouchBlock.In(rectTrans, outline: true);
            if (arrow)
                TutorialGuide.Instance.TouchBlock.PointAt();
        }

        /// <param name="pos">A point of the screen.</param>
        /// <param name="rect">Its size is what stays free.</param>
        public static void EnableTouchBlock(Vector3 pos, Area rect) => TutorialGuide.Instance.TouchBlock.In(pos, rect, outline: true);

        /// <summary>Touches are free at once. What is shown fades, unless it must be gone with its scene.</summary>
        public static void DisableTouchBlock(bool immediate = false)
        {
            if (immediate)
                TutorialGuide.Instance.TouchBlock.Hide();
            else
                TutorialGuide.Instance.TouchBlock.Out();
        }

        /// <summary>Takes a point of the screen to where <see cref="EnableTouchBlock(Vector3, Area)"/> wants it.</summary>
        public static Vector3 ScreenPointToWorldPointInRectangle(Vector3 screenPoint) => screenPoint with { Z = 0 };

        /// <summary>A feature explains itself the first time that it is used after the tutorial.</summary>
        /// <param name="everyTime">It does so again and again.</param>
        /// <param name="func">Hears whether anything was shown, once it is closed.</param>
        public static void ShowPicture(TutorialManager.Picture type, string title = "", bool everyTime = false, Action<bool>? func = null)
        {
            if (TutorialManager.HasSeen(type) || !TutorialManager.IsFinished())
            {
                func?.Invoke(false);
                return;
            }

            var shownTitle = title.Length == 0 ? Message.Get(MstMessageEnum.TutorialTitle) : title;
            TutorialManager.ShowPicture(shownTitle, _pages.GetValueOrDefault(type) ?? [], Close);

            // Who ends the game in between sees it again.
            void Close()
            {
                if (!everyTime)
                    TutorialManager.UpdateFlags(type);
                func?.Invoke(true);
            }
        }

        /// <param name="func">Runs when the player has closed the pictures, which he can after the last one.</param>
        public static void ShowPicture(string title, IEnumerable<string> images, Action? func, string path = ImagePath)
        {
            var isBorrowed = !PictureDialogManager.Exists;
            if (isBorrowed)
                Scenes.Place(new PictureDialogManager().SceneObject);
            PictureDialogManager.Instance.Open(new PictureDialogManager.Element
            {
                Title = title, OkText = Message.Get(MstMessageEnum.Ok), ForceRead = true,
                ImagePath = [.. images.Select(image => path + image)],
                OnClose = () =>
                {
                    func?.Invoke();
                    if (isBorrowed)
                        PictureDialogManager.Instance.SceneObject.Destroy();
                },
            });
        }
    }

    /// <summary>Other windows don't listen to it before the first steps are done.</summary>
    private static void CloseByKey(OvDialog question)
    {
        if (BackKey.Push(question))
            question.OnClickButton(Dialog.ButtonType.Cancel);
    }
}
