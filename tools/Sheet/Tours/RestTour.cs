namespace Tovel.Sheet;

/// <summary>Opens every window that no other tour has met, over the home screen. One that needs arguments belongs in a tour.</summary>
static class RestTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(14);
        foreach (string name in Template.AllNames.Where(name => !visit.HasSeen(name)))
        {
            switch (Template.Find(name)!.MakeOffStage().Get<UIWindowBase>())
            {
                case BaseBoardGuide:
                    visit.Window(name, 0.8, new GuideParam(new UILayerTarget(visit.Game.Find("Btn_Play"), true), null, null, null));
                    break;
                case WinWindow:
                    visit.Window(name, 4);
                    break;
                case not null:
                    visit.Window(name);
                    break;
            }
        }
    }
}
