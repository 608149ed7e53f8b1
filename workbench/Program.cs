using Drossen.Content;

Contents.Register();
