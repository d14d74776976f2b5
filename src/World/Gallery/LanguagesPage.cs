namespace Kestrova.World;

/// <summary>The same words in 16 languages. A click on one sets the whole screen in it, mirrored where it reads from the right.</summary>
[InitializedAtStart]
static class LanguagesPage
{
    readonly record struct Sample(string Code, string Name, string Start, string Task);

    static readonly Sample[] samples =
    [
        new("en", "English", "Start", "Hold the crossing until all 12 trucks are over the river (4 min)."),
        new("de", "Deutsch", "Starten", "Halten Sie die Furt, bis alle 12 Lastwagen über den Fluss sind (4 Min.)."),
        new("fr", "Français", "Commencer", "Tenez le gué jusqu’à ce que les 12 camions aient passé la rivière (4 min)."),
        new("es", "Español", "Empezar", "Mantén el vado hasta que los 12 camiones crucen el río (4 min)."),
        new("pt", "Português", "Começar", "Defenda a travessia até que os 12 caminhões passem o rio (4 min)."),
        new("pl", "Polski", "Rozpocznij", "Utrzymaj bród, aż wszystkie 12 ciężarówek przejedzie przez rzekę (4 min)."),
        new("tr", "Türkçe", "Başlat", "12 kamyonun tamamı nehri geçene kadar geçidi koru (4 dk)."),
        new("ru", "Русский", "Начать", "Удерживайте брод, пока все 12 грузовиков не переправятся через реку (4 мин)."),
        new("ar", "العربية", "ابدأ", "احمِ المعبر حتى تعبر الشاحنات الـ12 كلها النهر (4 دقائق)."),
        new("he", "עברית", "התחל", "החזיקו במעבר עד שכל 12 המשאיות יחצו את הנהר (4 דקות)."),
        new("hi", "हिन्दी", "शुरू करें", "जब तक सभी 12 ट्रक नदी पार न कर लें, घाट की रक्षा करें (4 मिनट)।"),
        new("th", "ไทย", "เริ่ม", "รักษาจุดข้ามแม่น้ำไว้จนกว่ารถบรรทุกทั้ง 12 คันจะข้ามไปหมด (4 นาที)"),
        new("ja", "日本語", "開始", "12台のトラックがすべて川を渡るまで、渡河地点を守れ（4分）。"),
        new("ko", "한국어", "시작", "트럭 12대가 모두 강을 건널 때까지 도하 지점을 지키세요 (4분)."),
        new("zh-CN", "简体中文", "开始", "守住渡口，直到12辆卡车全部过河（4分钟）。"),
        new("zh-TW", "繁體中文", "開始", "守住渡口，直到12輛卡車全部過河（4分鐘）。"),
    ];

    public static readonly Scene Scene = new("Gallery/languages", () => Show("en"));
    static readonly Scene[] languagePages = [.. samples.Select(s => new Scene($"Gallery/languages/{s.Code}", () => Show(s.Code)))];

    static void Show(string language)
    {
        Game.Current.Canvases.Language = language;
        new SceneObject("Languages").Build();
    }

    static void Build(this SceneObject o)
    {
        o.Screen();
        o.Plate(PlateKind.Plain).Fill();
        o.Header("K4-M3 Longbow", onBack: Game.Current.Quit).End.Counter("gold", "1 480");
        var cards = o.Page().Grid(444, 216, 16, columns: 4).Left(Look.Margin).Top(120);
        foreach (var sample in samples)
        {
            var card = cards.EmptyButton(sample.Name, ButtonKind.Card);
            card.IsChosen = sample.Code == Game.Current.Canvases.Language;
            card.Clicked += () => Scene.Load($"Gallery/languages/{sample.Code}");
            var text = card.Owner.Column(8).Pad(20, 14).Fill();
            var head = text.Row();
            head.Text(sample.Name, Font.PanelTitle).Grow();
            head.Button(sample.Start, "play").Height(52).Clicked += card.Click;
            text.Paragraph(sample.Task);
        }
    }
}
