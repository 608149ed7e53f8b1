namespace Drossen.Workbench;

internal static class SamplePage
{
    [Scene("Sample")]
    internal static void Build()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var label = canvas.Object.AddChild("Title").Add<Label>();
        label.Hang(Corner.TopLeft, 16, -16);
        label.Text = "PUMP STATION — SECTOR 7   ¢ 1250  12°C  §4  £ open ¥ done ¦";
        var box = canvas.Object.AddChild("Box").Add<Box>();
        box.Size = new(300, 100);
        var text = box.Object.AddChild("Text").Add<Label>();
        text.Stretch = Vector2.One;
        text.Wrap = true;
        text.Text = "The lift stops between two floors. Something drags itself across the roof; 电梯停在两层之间。有什么东西正拖着身子爬过轿厢顶部；灯光闪烁，汉语 Ру́сский 日本語";
    }
}
